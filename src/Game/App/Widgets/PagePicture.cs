namespace HV;

/// <summary>Fills its rectangle with a picture, cutting off what doesn't fit its shape.</summary>
public sealed class PagePicture : Component
{
    /// <summary>The asset path; without such a picture nothing is seen.</summary>
    public string picture = "";

    private RawImage image = null!;

    protected override void Awake()
    {
        image = Owner.AddComponentNotExist<RawImage>();
        image.raycast = false;
        image.texture = ResourcesManager.Instance.IsFileExist(picture) ? ResourcesManager.Instance.Load<Texture2D>(picture) : null;
        Crop();
    }

    protected override void OnRectChanged() => Crop();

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
