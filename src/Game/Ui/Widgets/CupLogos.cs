namespace HV;

/// <summary>The catalogue of cups draws nothing, so its logos are shown from this side.</summary>
public static class CupLogos
{
    private const float Margin = 10, MostGrowth = 1.5f;

    extension(FACupManager)
    {
        public static void MakeCupLogo(Image image, FACup cup, float uiHeight) => Show(image, cup.CupProto.rules, uiHeight);
        public static void MakeCupLogo(Image image, CupRules rules, float uiHeight) => Show(image, rules, uiHeight);

        /// <summary>Fits the picture into a square of this height, or of the plate that it lies on.</summary>
        public static void MakeCupLogo(Image image, Sprite? picture, float uiHeight) => Show(image, picture, uiHeight);
    }

    private static void Show(Image image, CupRules rules, float height) => rules.icon.MakeImage(picture => Show(image, picture, height));

    private static void Show(Image image, Sprite? picture, float height)
    {
        if (picture == null) return;
        image.Enabled = true;
        image.sprite = picture;
        if (image.Owner.Parent?.Get<Image>()?.Rect.Rect.Height is > Margin and var plate) height = MathF.Min(plate - Margin, MostGrowth * height);
        var size = picture.Rect.Size;
        image.Rect.SizeDelta = size * height / MathF.Max(size.X, size.Y);
        image.Owner.Find("uiJersey")?.SetActive(false);
    }
}
