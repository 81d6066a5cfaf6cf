using Platform.Desktop;

namespace Platform.Tests.Graphics;

/// <summary>Needs a driver that draws without a screen.</summary>
internal sealed class PictureTheoryAttribute : TheoryAttribute
{
    public PictureTheoryAttribute() => Skip = DesktopTest.WhyNoPictures;
}
