namespace HV;

/// <summary>Keeps its rectangle at the side where texts begin: the template's in most languages, the other one in Arabic and Persian.</summary>
public sealed class ReadingSide : Component
{
    private bool turned;

    /// <summary>Texts run from right to left.</summary>
    public static bool FromRight => LanguageSetting.language is LanguageSetting.eLanguage.AR or LanguageSetting.eLanguage.FA;

    protected override void OnEnable()
    {
        if (turned == FromRight) return;
        turned = !turned;
        var rect = Owner.Rect;
        var (left, right, place) = (rect.AnchorMin.X, rect.AnchorMax.X, -rect.AnchoredPosition.X);
        rect.Pivot = rect.Pivot with { X = 1 - rect.Pivot.X };
        rect.AnchorMin = rect.AnchorMin with { X = 1 - right };
        rect.AnchorMax = rect.AnchorMax with { X = 1 - left };
        rect.AnchoredPosition = rect.AnchoredPosition with { X = place };
        if (Get<Icon>() is { } icon) Point(icon);
    }

    /// <summary>Lets an arrow point where reading goes on.</summary>
    internal static void Point(Icon icon) => icon.mirrored = FromRight && icon.icon is "next" or "back" or "skip" or "play";
}
