namespace Platform;

/// <summary>Draws an edge around the label on the same object.</summary>
public sealed class Outline : Component
{
    public Color color = Color.Black;
    public Vector2 distance = new(1, 1);
}
