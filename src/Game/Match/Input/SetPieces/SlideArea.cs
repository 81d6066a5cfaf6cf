/*
 * Lays a flat, see-through black mesh over the pitch that leaves one sector open, and makes it
 * flash. UpdateMesh builds the mesh for an angle and gives it the object's only material;
 * StartBlink then drives the alpha of that same material. The points are relative to the object,
 * so SlideInput moves it to the ball and turns it.
 */
namespace HV;

/// <summary>Darkens the grass where a goal kick must not go.</summary>
public sealed class SlideArea : Component
{
    private const float Dark = .5f, Blink = .15f, Fade = 1.55f, Far = 200;

    /// <summary>Radius of the lens that lies open round the ball.</summary>
    public float innerR = 1.43f;

    private readonly Material material = new("Sprites/Default") { Queue = 2100 };
    private float slideAngle;
    private Tween? s;

    public float GetOpacity() => material.Vector("_Color").W;
    public void SetOpacity(float alpha) => material.Set("_Color", Color.Black with { A = alpha });

    public void StartBlink()
    {
        // A sequence still running would go on writing the opacity, and its OnDone would switch
        // the object off during the new flash. The new one lasts 3 * .15 + 1.55 = 2 seconds.
        s?.Kill();
        Owner.SetActive(true);
        SetOpacity(0);
        s = Tween.Sequence()
            .Append(Tween.To(SetOpacity, 0, Dark, Blink)).Append(Tween.To(SetOpacity, Dark, 0, Blink))
            .Append(Tween.To(SetOpacity, 0, Dark, Blink)).Append(Tween.To(SetOpacity, Dark, 0, Fade))
            .OnDone(() => Owner.SetActive(false));
        s.Bind(this);
    }

    /// <summary>Leaves a sector of so many degrees to each side of the object's right free.</summary>
    public void UpdateMesh(float angle)
    {
        if (angle == slideAngle) return;
        // The same angle keeps its mesh, so innerR is read only when the angle changes.
        slideAngle = angle;
        var renderer = Owner.AddComponentNotExist<MeshRenderer>();
        renderer.shared = [material];
        renderer.mesh = Build(angle);
    }

    private Mesh Build(float angle)
    {
        List<Vector3> points = [Vector3.Zero];
        List<ushort> corners = [];
        foreach (var way in (ReadOnlySpan<float>)[angle, (angle + 180) / 2, 180, -(angle + 180) / 2, -angle]) points.Add(Far * At(way));
        for (ushort i = 1; i < 5; i++) corners.AddRange([0, i, (ushort)(i + 1)]);
        // Points 1 to 5 are the far rim; these close the fan across the free sector near the
        // centre. For 30 degrees b runs from -29 to 29.5, and the radius swells from innerR at the
        // edge to innerR + .15 at b = 0.
        for (var b = 1 - angle; b < angle; b += .5f)
        {
            corners.AddRange([0, (ushort)(points.Count - 1), (ushort)points.Count]);
            points.Add(At(b) * (innerR + (1 - MathF.Abs(b / (angle - 1))) * .15f));
        }
        corners.AddRange([0, (ushort)(points.Count - 1), 1]);
        var mesh = new Mesh { Vertices = [.. points], Subs = [[.. corners]] };
        mesh.Changed();
        return mesh;
    }

    private static Vector3 At(float degrees)
    {
        // 0 degrees is +X, 90 is -Z.
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector3(cos, 0, -sin);
    }
}
