namespace HV;

/// <summary>Makes a picture of one line of text, just large enough for it.</summary>
public sealed partial class RenderTextToTexture : Component
{
    private static RenderTextToTexture? inst;

    public Image bg = null!;

    /// <summary>In the plain font and in that of slogans; each has an outline.</summary>
    public Label[] text = [];

    /// <summary>The picture that was made last.</summary>
    public RenderTexture? renderTexture { get; private set; }

    static RenderTextToTexture() => Loop.OnReset(static () => inst = null);

    public static RenderTexture GetTexture(string str, Parameter p) => inst!.GetATexture(str, p);

    /// <summary>A new picture each time.</summary>
    public RenderTexture GetATexture(string str, Parameter p)
    {
        var line = text[p.sloganFont ? 1 : 0];
        foreach (var each in text) each.Owner.SetActive(each == line);
        (line.text, line.style, line.size, line.color, bg.color) = (str, p.FontStyle, p.fontSize, p.TextColor, p.BgColor);
        var outline = line.Get<Outline>()!;
        (outline.Enabled, outline.color, outline.distance) = (p.EnableOutLine, p.OutlineColor, p.OutlineDistance);

        var size = Vector2.Max(line.Preferred + (p.EnableOutLine ? 2 * Vector2.Abs(p.OutlineDistance) : default), Vector2.One);
        bg.Rect.SizeDelta = size;
        renderTexture = new RenderTexture((int)size.X, (int)size.Y);
        UiPicture.Draw(bg.Owner, renderTexture);
        return renderTexture;
    }

    protected override void Awake() => inst = this;
}
