using System.Globalization;
using App;
using HV;
using Platform.Desktop;

// numbers in files look the same everywhere; Device keeps the user's own way for dates and sorting
_ = Device.Culture;
CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
if (!Arguments.Take(args)) return 2;
Log.ToFile(Path.Combine(Device.DataFolder, "log.txt"));
try
{
    using var window = new SdlWindow("Halvorine", 1280, 720);
    Loop.Start(new SdlHost(window), new GlGpu(window), new SdlAudio());
    GameStart.Begin();
    Loop.Run();
    return 0;
}
catch (GraphicsException e)
{
    SdlWindow.Tell("Halvorine", e.Message);
    return 1;
}
