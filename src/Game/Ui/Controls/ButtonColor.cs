namespace HV;

/// <summary>Gives its button one of the fixed sets of colours.</summary>
public sealed class ButtonColor : Component
{
    private static readonly Color Selected = new(0, 0, 0, 0), Disabled = Rgb(200, 200, 200) with { A = 128 / 255f };

    public E_ButtonColorStyle ColorStyle;

    public static ColorBlock GetColorBlockByStyle(E_ButtonColorStyle style)
    {
        var (normal, highlighted, pressed) = style switch
        {
            E_ButtonColorStyle.BlueStyle => (Rgb(37, 156, 227), Rgb(8, 163, 255), Rgb(121, 192, 234)),
            E_ButtonColorStyle.RedStyle => (Rgb(251, 55, 102), Rgb(251, 55, 102), Rgb(253, 112, 146)),
            E_ButtonColorStyle.GreenStyle => (Rgb(33, 204, 25), Rgb(33, 204, 25), Rgb(123, 242, 117)),
            E_ButtonColorStyle.PurpleStyle => (Rgb(223, 64, 236), Rgb(223, 64, 236), Rgb(246, 135, 255)),
            _ => (Color.White, Rgb(245, 245, 245), Rgb(200, 200, 200)),
        };
        return new ColorBlock(normal, highlighted, pressed, Selected, Disabled);
    }

    public void SwitchStyle() => Get<Button>()!.colors = GetColorBlockByStyle(ColorStyle);

    protected override void Awake() => SwitchStyle();

    private static Color Rgb(int r, int g, int b) => new(r / 255f, g / 255f, b / 255f);
}
