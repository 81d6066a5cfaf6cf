namespace Platform;

/// <summary>A picture that materials and widgets can show.</summary>
public abstract class Texture : Twinned
{
    public string Name { get; set; } = "";
    public int Width { get; protected set; }
    public int Height { get; protected set; }
    public Vector2 Size => new(Width, Height);

    /// <summary>Grows when the pixels change; the graphics card's copy is then made anew.</summary>
    public int Version { get; protected set; }

    private protected override long TwinBytes => 4L * Width * Height;

    public bool Smooth { get; set; } = true;
    public bool Repeat { get; set; }
}
