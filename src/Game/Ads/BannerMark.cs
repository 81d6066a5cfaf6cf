namespace HV;

/// <summary>Tells where on the screen a template leaves room for the banner. Canvases are laid out in pixels, so it needs no camera.</summary>
public sealed class BannerMark : Component
{
    static BannerMark() => Loop.OnReset(static () => BannerPosX = BannerWidth = 0);

    public static int BannerPosX { get; private set; }
    public static int BannerWidth { get; private set; }

    /// <summary>The window that holds the mark has its place by now.</summary>
    protected override void Start()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        Owner.Rect.Corners(corners);
        BannerPosX = (int)corners[0].X;
        BannerWidth = Math.Abs((int)corners[2].X - BannerPosX);
    }
}
