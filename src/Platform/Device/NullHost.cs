namespace Platform;

/// <summary>A window that isn't there.</summary>
public sealed class NullHost(int width = 1280, int height = 720) : IHost
{
    public RectInt Window { get; private set; } = new(0, 0, width, height);
    public float RefreshHz => 60;
    public string Clipboard { get; set; } = "";

    public void Pump(InputState state) { }
    public void TextInput(bool on, RectInt caret) { }
    public void Resize(int width, int height) => Window = new RectInt(0, 0, width, height);
}
