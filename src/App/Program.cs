using System.Globalization;
using Platform.Desktop;

// numbers in files look the same everywhere; Device keeps the user's own way for dates and sorting
_ = Device.Culture;
CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
try
{
    using var window = new SdlWindow("Halvorine", 1280, 720);
    Loop.Start(new SdlHost(window), new GlGpu(window), new SdlAudio());
    Loop.Run();
    return 0;
}
catch (GraphicsException e)
{
    SdlWindow.Tell("Halvorine", e.Message);
    return 1;
}
