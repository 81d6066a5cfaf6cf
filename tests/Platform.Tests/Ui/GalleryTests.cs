using Platform;
using Platform.Desktop;

namespace Platform.Tests;

public sealed class GalleryTests
{
    [Theory]
    [InlineData("Gallery")]
    [InlineData("GalleryLanguages")]
    public void The_pages_of_all_components_bind_and_draw(string page)
    {
        var path = $"Assets/GameData/UI/Windows/{page}";
        Assert.Empty(Template.Check(path));
        using var pictures = DesktopTest.Pictures(960, 540);
        var canvas = new SceneObject("canvas", null, ui: true);
        canvas.Add<Canvas>().fit = true;
        Assets.Load<SceneObject>(path)!.Clone(canvas);
        pictures.Run(2);
        var pixels = Loop.Gpu.Read(FramePicture.Screen);

        if (page != "Gallery") return;
        Assert.True(At(20, 40) is (> 210 and < 230, > 245, > 80 and < 100)); // the primary button, near its top
        Assert.Equal((255, 255, 255), At(20, 260)); // the chosen tab
        Assert.True(At(119, 60) is (< 20, < 30, < 50)); // the cut corner of a button

        (int, int, int) At(int x, int y)
        {
            var i = ((539 - y) * 960 + x) * 4;
            return (pixels[i], pixels[i + 1], pixels[i + 2]);
        }
    }
}
