namespace Platform;

public enum ImageType
{
    Simple,

    /// <summary>Borders keep their width, the middle stretches.</summary>
    Sliced,

    Tiled,

    /// <summary>Shown up to <see cref="Image.fillAmount"/>.</summary>
    Filled,
}
