using App;
using HV;
using Platform.Desktop;

if (!Arguments.Take(args)) return 2;
if (!FolderLock.TryTake(Device.DataFolder, out var held))
{
    StringLoader.Instance.Init();
    SdlWindow.Tell("Halvorine", StringLoader.Instance["already_running"]);
    return 1;
}
using var folderLock = held;
Log.Filter = LogLevel.Warn;
Log.ToFile(Path.Combine(Device.DataFolder, "log.txt"));
try
{
    using var window = new SdlWindow("Halvorine", 1280, 720);
    if (Assets.Load<Texture2D>("Assets/GameData/UI/window.png") is { } icon) window.SetIcon(icon);
    using var sound = SoundDevice.Open();
    Loop.Start(new SdlHost(window), new GlGpu(window), sound);
    Signals.Follow();
    GameStart.Begin();
    GameStart.Precompile();
    Loop.Run();
    return 0;
}
catch (GraphicsException e)
{
    SdlWindow.Tell("Halvorine", e.Message);
    return 1;
}
