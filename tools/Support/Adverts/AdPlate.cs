namespace Support.Adverts;

/// <summary>The labelled plate that stands for an advert, over everything else.</summary>
internal static class AdPlate
{
    public const float BandHeight = 72;

    private const int OverAll = 100;

    public static float PixelsPerUnit => MathF.Min(Loop.Host.Window.Width / 1920f, Loop.Host.Window.Height / 1080f);

    /// <param name="banner">Where the band lies; without one the plate fills the screen.</param>
    public static SceneObject Show(string text, BannerPosition? banner)
    {
        var root = new SceneObject("AdPlate", null, ui: true);
        root.Persist();
        var canvas = root.Add<Canvas>();
        canvas.fit = true;
        canvas.order = OverAll;

        var plate = Part("plate", root);
        plate.Add<Image>().color = new Color(.3f, .32f, .36f, 1);
        if (banner is { } position) MakeBand(plate.Rect, position is BannerPosition.Top or BannerPosition.TopLeft or BannerPosition.TopRight ? 1 : 0);

        var label = Part("label", plate).Add<Label>();
        label.look = "Heading";
        label.align = Align.Center;
        label.text = text;
        return root;
    }

    private static SceneObject Part(string name, SceneObject parent)
    {
        var part = new SceneObject(name, parent, ui: true);
        part.Rect.Fill();
        return part;
    }

    private static void MakeBand(RectTransform rect, float edge)
    {
        rect.AnchorMin = rect.Pivot = new Vector2(0, edge);
        rect.AnchorMax = new Vector2(1, edge);
        rect.SizeDelta = new Vector2(0, BandHeight);
        rect.AnchoredPosition = Vector2.Zero;
    }
}
