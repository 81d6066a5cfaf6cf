using System.Runtime.InteropServices;

namespace Platform;

public sealed partial class ParticleSystem
{
    private const int DotSize = 32;

    private static Texture2D? dot;

    private readonly Sheet sheet = new();
    private Mesh? mesh;
    private int built = -1;

    protected internal override Mesh? Shape
    {
        get
        {
            if (built != Clock.Frame) mesh = Build();
            built = Clock.Frame;
            return mesh;
        }
    }

    protected internal override void Awake()
    {
        if (shared.Length > 0) return;
        var material = new Material("Sprites/Default");
        material.Set("_MainTex", dot ??= Dot());
        shared = [material];
    }

    private Mesh? Build()
    {
        var facing = Facing.Turn(this);
        var all = CollectionsMarshal.AsSpan(particles);
        foreach (ref readonly var p in all[..sheet.Begin(all.Length)])
        {
            var part = p.Age / p.Life;
            var half = (size.X + (size.Y - size.X) * part) / 2;
            var turn = facing * Turn.Euler(StartRotation with { Z = StartRotation.Z + p.Turn });
            var (right, up) = (Vector3.Transform(Vector3.UnitX * half, turn), Vector3.Transform(Vector3.UnitY * half, turn));
            var tint = Color.Lerp(color, endColor, part);
            sheet.Add(p.Place - right - up, p.Place - right + up, p.Place + right + up, p.Place + right - up, tint, tint);
        }
        return sheet.End();
    }

    /// <summary>A round spot with a soft edge.</summary>
    private static Texture2D Dot()
    {
        var pixels = new byte[DotSize * DotSize * 4];
        for (var i = 0; i < DotSize * DotSize; i++)
        {
            var away = Vector2.Distance(new(i % DotSize + .5f, i / DotSize + .5f), new(DotSize / 2f)) / (DotSize / 2f);
            pixels.AsSpan(i * 4, 3).Fill(255);
            pixels[i * 4 + 3] = (byte)(255 * Math.Clamp((1 - away) * 2, 0, 1));
        }
        return new Texture2D(DotSize, DotSize, pixels);
    }
}
