namespace Platform;

/// <summary>A small picture in the atlas: its box in pixels from where it is drawn, and its place in the page.</summary>
internal readonly record struct PictureCell(Texture2D Page, RectF Box, RectF Uv)
{
    public bool IsEmpty => Box.Width <= 0;
}
