namespace HV;

/// <summary>A small triangle that points down at a player.</summary>
public sealed class Triangle : Graphic
{
    private const float RimWidth = 3;

    /// <summary>Sets it off from snow and white lines.</summary>
    public Color rim = Color.Clear;

    /// <summary>Width of its line; 0 fills it.</summary>
    public float line;

    public override void Build(UiMesh mesh)
    {
        var box = Rect.Rect;
        ReadOnlySpan<Vector2> corners = [new(box.X, box.Max.Y), box.Max, new(box.Center.X, box.Y)];
        mesh.Line(corners, line + RimWidth, rim, closed: true);
        if (line > 0) mesh.Line(corners, line, color, closed: true);
        else mesh.Shape(corners, color);
    }
}
