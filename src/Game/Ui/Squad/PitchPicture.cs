/*
 * Draws the pitch in metres around its middle and leaves it to At to turn each point into the
 * rectangle's units. Build works from the ground up: the grass with its margin, the stripes, then
 * the lines over both.
 */
namespace HV;

/// <summary>A pitch as it is seen from above the own goal, with its lines.</summary>
public sealed class PitchPicture : Graphic
{
    // metres
    private const float Length = 105, Width = 68, Margin = 4, Circle = 9.15f;

    private const int Stripes = 9, CirclePoints = 40;

    /// <summary>How wide the far end is seen, the near one being 1.</summary>
    public float far = .65f;

    public Color stripe = Color.Black, line = Color.White;

    public override void Build(UiMesh mesh)
    {
        var (edge, end) = (Width / 2 + Margin, Length / 2 + Margin);
        mesh.Shape([At(-edge, -end), At(-edge, end), At(edge, end), At(edge, -end)], color);
        // Every second stripe is drawn and the grass shows between them. Each is 105 / 9 = 11.67 m
        // deep, so the first runs from -52.5 to -40.83.
        for (var i = 0; i < Stripes; i += 2)
        {
            var (from, to) = (-Length / 2 + Length * i / Stripes, -Length / 2 + Length * (i + 1) / Stripes);
            mesh.Shape([At(-edge, from), At(-edge, to), At(edge, to), At(edge, from)], stripe);
        }
        Box(mesh, -Width / 2, Width / 2, -Length / 2, Length / 2);
        mesh.Line([At(-Width / 2, 0), At(Width / 2, 0)], 2, line);
        // The points lie 9 degrees apart; the closed line joins the last one to the first.
        var angles = Enumerable.Range(0, CirclePoints).Select(static i => MathF.Tau * i / CirclePoints);
        mesh.Line([.. angles.Select(a => At(Circle * MathF.Cos(a), Circle * MathF.Sin(a)))], 2, line, closed: true);
        foreach (var (half, deep) in new[] { (20.16f, 16.5f), (9.16f, 5.5f) })
        {
            // A depth of 16.5 gives -52.5 to -36 here and 36 to 52.5 at the far end.
            Box(mesh, -half, half, -Length / 2, deep - Length / 2);
            Box(mesh, -half, half, Length / 2 - deep, Length / 2);
        }
    }

    private void Box(UiMesh mesh, float left, float right, float near, float end) =>
        mesh.Line([At(left, near), At(left, end), At(right, end), At(right, near)], 2, line, closed: true);

    /// <summary>From metres around the middle of the pitch.</summary>
    private Vector2 At(float across, float along)
    {
        var box = Rect.Rect;
        // 0 at the near edge of the margin, 1 at the far one: along = 56.5 gives .5 + 56.5 / 113 =
        // 1, where the width shrinks to far.
        var depth = .5f + along / (Length + 2 * Margin);
        return new Vector2(box.Center.X + across / (Width + 2 * Margin) * box.Width * (1 + (far - 1) * depth), box.Y + box.Height * depth);
    }
}
