namespace Bench.Windows;

/// <summary>What a window needs before its picture can be taken; any class of this program that implements this is found.</summary>
public interface IWindowSample
{
    /// <summary>The last part of the window's id, such as Win_Confirm.</summary>
    string Window { get; }

    /// <summary>Prepares the data and gives the parameter that the window is opened with.</summary>
    object? Prepare();

    /// <summary>Called once the window is open.</summary>
    void Opened(Common.WindowBase window) { }
}
