namespace Support.Windows;

/// <summary>
/// How to open a window with data, over the main menu of a started game. Every class of this project that implements this is found:
/// the bench takes its picture, and tests read it in every language, walk its controls and click beside them.
/// One object is opened many times in one game, so it may keep what is costly to make.
/// </summary>
public interface IWindowSample
{
    /// <summary>The window's id, one of <see cref="WindowID"/>.</summary>
    string Window { get; }

    /// <summary>What the bench calls it. A further form of one window takes a name of its own, such as Win_Prematch.cup.</summary>
    string Name => Path.GetFileName(Window);

    /// <summary>The names of the toggles that show further pages.</summary>
    string[] Tabs => [];

    /// <summary>False for a window that goes by itself and has nothing to press.</summary>
    bool HasControls => true;

    /// <summary>Prepares the data and gives the parameter that the window is opened with.</summary>
    object? Prepare() => null;

    /// <summary>Called once the window is open.</summary>
    void Opened(WindowBase window) { }

    /// <summary>A window that the window manager doesn't open, such as a cover, is opened here in its own way.</summary>
    WindowBase Open()
    {
        var window = ViewManager.Instance.OpenWindow(Window, parameter: Prepare()) ?? throw new InvalidOperationException($"{Window} can't be opened.");
        Opened(window);
        return window;
    }

    /// <summary>Takes away what <see cref="Open"/> has shown.</summary>
    void Close(WindowBase window) => window.Close();
}
