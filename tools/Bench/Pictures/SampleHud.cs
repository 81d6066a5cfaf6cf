using System.Numerics;

namespace Bench.Pictures;

/// <summary>What a match shows over the picture: score, time, two names and the radar.</summary>
internal sealed class SampleHud
{
    private readonly SceneObject canvas = new("hud", ui: true);

    public SampleHud()
    {
        canvas.Add<Canvas>().fit = true;
        Box("score", 90, 60, 560, 64, "0A1223E0");
        Text("Riverside", 110, 60, 190, 64);
        Box("goals", 310, 60, 120, 64, "D7FA4D");
        Text("2 - 1", 320, 60, 100, 64, "0A1223");
        Text("Harbour", 450, 60, 190, 64);
        Text("67:12", 670, 60, 130, 64);
        Text("9  Moreau", 90, 960, 400, 56);
        Text("4  Lindqvist", 1430, 960, 400, 56);
        Box("radar", 760, 880, 400, 170, "0A122390");
        for (var i = 0; i < 22; i++) Box("dot", 780 + i * 97 % 360, 895 + i * 61 % 140, 10, 10, i % 2 == 0 ? "E11D4F" : "6FB6F2");
    }

    private CutRect Box(string name, float x, float y, float width, float height, string color)
    {
        var box = Place(name, x, y, width, height).Add<CutRect>();
        (box.cut, box.color) = (height > 40 ? 12 : 0, Color.Parse(color));
        return box;
    }

    private void Text(string text, float x, float y, float width, float height, string color = "FFFFFF")
    {
        var label = Place(text, x, y, width, height).Add<Label>();
        (label.text, label.size, label.color) = (text, 34, Color.Parse(color));
    }

    /// <summary>In the canvas's 1920 x 1080 units from the top left.</summary>
    private SceneObject Place(string name, float x, float y, float width, float height)
    {
        var o = new SceneObject(name, canvas, ui: true);
        o.Rect.AnchorMin = o.Rect.AnchorMax = o.Rect.Pivot = new Vector2(0, 1);
        o.Rect.SizeDelta = new Vector2(width, height);
        o.Rect.AnchoredPosition = new Vector2(x, -y);
        return o;
    }
}
