using Platform.Desktop;

namespace Playthrough;

/// <summary>Pictures of a fixed size, with keys and gamepads as the system reports them.</summary>
internal sealed class ListeningHost(SdlWindow window) : IHost
{
    private readonly SdlHost devices = new(window);

    public RectInt Window => new(0, 0, 1280, 720);
    public float RefreshHz => 60;
    public string Clipboard { get; set; } = "";

    public void Pump(InputState state) => devices.Pump(state);
    public void TextInput(bool on, RectInt caret) { }
}
