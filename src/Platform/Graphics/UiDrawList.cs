namespace Platform;

/// <summary>Flat pictures to draw, four vertices each, in order.</summary>
public sealed class UiDrawList
{
    public List<UiVertex> Vertices { get; } = [];
    public List<UiBatch> Batches { get; } = [];

    /// <summary>How all of it meets what lies below; none leaves it to the materials.</summary>
    public Blend? Blend { get; set; }

    /// <summary>The pass of the materials that is drawn.</summary>
    public int Pass { get; set; }

    public void Clear()
    {
        Vertices.Clear();
        Batches.Clear();
    }
}
