namespace HV;

/// <summary>Fills its rectangle with a picture, cutting off what doesn't fit its shape. The first time it appears when it is read.</summary>
public sealed class PagePicture : Component
{
    private const float FadeSeconds = .25f;

    private static readonly Dictionary<string, Texture2D?> Read = [];

    /// <summary>The asset path; without such a picture nothing is seen.</summary>
    public string picture = "";

    private RawImage image = null!;

    static PagePicture() => Loop.OnReset(Read.Clear);

    protected override void Awake()
    {
        image = Owner.AddComponentNotExist<RawImage>();
        image.raycast = false;
        if (Read.TryGetValue(picture, out var known)) Show(known);
        else if (ResourcesManager.Instance.IsFileExist(picture)) Assets.Prepare(picture).Completed += Appear;
    }

    protected override void OnRectChanged() => Crop();

    private void Appear()
    {
        Read[picture] = ResourcesManager.Instance.Load<Texture2D>(picture);
        if (!this.Alive()) return;
        Show(Read[picture]);
        image.color = image.color.Faded(0);
        image.FadeTo(1, FadeSeconds);
    }

    private void Show(Texture2D? texture)
    {
        image.texture = texture;
        Crop();
    }

    private void Crop()
    {
        var size = Owner.Rect.Size;
        if (image.texture is not { } texture || size.X <= 0 || size.Y <= 0) return;
        // the share of the picture that is seen, by width and by height
        var shape = size.X / size.Y / ((float)texture.Width / texture.Height);
        var seen = new Vector2(MathF.Min(1, shape), MathF.Min(1, 1 / shape));
        image.uvRect = new RectF((1 - seen.X) / 2, (1 - seen.Y) / 2, seen.X, seen.Y);
    }
}
