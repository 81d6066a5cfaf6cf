namespace Platform;

/// <summary>A mesh of four-cornered pieces that changes every frame. It only grows, so that it makes no garbage; what is not used is folded up.</summary>
internal sealed class Sheet
{
    private const int Most = ushort.MaxValue / 4;

    private int used;

    public Mesh Mesh { get; } = new() { Colors = [], Subs = [[]] };

    /// <summary>Room for so many pieces, or as many as a mesh can have.</summary>
    public int Begin(int pieces)
    {
        used = 0;
        pieces = Math.Min(pieces, Most);
        if (pieces * 4 > Mesh.Vertices.Length) Grow(Math.Min(Most, Math.Max(16, pieces * 2)));
        return pieces;
    }

    /// <summary>Corners in a row round the piece.</summary>
    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color start, Color end)
    {
        var at = used++ * 4;
        (Mesh.Vertices[at], Mesh.Vertices[at + 1], Mesh.Vertices[at + 2], Mesh.Vertices[at + 3]) = (a, b, c, d);
        Mesh.Colors![at] = Mesh.Colors[at + 1] = Bytes(start);
        Mesh.Colors[at + 2] = Mesh.Colors[at + 3] = Bytes(end);
    }

    public Mesh? End()
    {
        if (used == 0) return null;
        Mesh.Vertices.AsSpan(used * 4).Fill(Mesh.Vertices[0]);
        Mesh.Changed();
        return Mesh;
    }

    private void Grow(int pieces)
    {
        Mesh.Vertices = new Vector3[pieces * 4];
        Mesh.Colors = new Color32[pieces * 4];
        Mesh.Uv = new Vector2[pieces * 4];
        var corners = new ushort[pieces * 6];
        for (var i = 0; i < pieces; i++)
        {
            (Mesh.Uv[i * 4 + 1], Mesh.Uv[i * 4 + 2], Mesh.Uv[i * 4 + 3]) = (Vector2.UnitY, Vector2.One, Vector2.UnitX);
            for (var k = 0; k < 6; k++) corners[i * 6 + k] = (ushort)(i * 4 + (k < 3 ? k : k == 3 ? 0 : k - 2));
        }
        Mesh.Subs = [corners];
    }

    private static Color32 Bytes(Color c)
    {
        var packed = c.Packed;
        return new((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
    }
}
