namespace Platform;

/// <summary>The window and its input devices.</summary>
public interface IHost
{
    /// <summary>Size in pixels.</summary>
    RectInt Window { get; }
    float RefreshHz { get; }
    string Clipboard { get; set; }

    void Pump(InputState state);

    /// <summary>Opens or closes text input; the caret's place helps composition windows.</summary>
    void TextInput(bool on, RectInt caret);
}
