using Platform.Desktop;

namespace Platform.Tests.Graphics;

/// <summary>Needs a driver that draws without a screen.</summary>
internal sealed class PictureFactAttribute : FactAttribute
{
    public PictureFactAttribute() => Skip = DesktopTest.WhyNoPictures;
}
