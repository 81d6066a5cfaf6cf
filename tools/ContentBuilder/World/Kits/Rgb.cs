namespace ContentBuilder.World.Kits;

public readonly record struct Rgb(int R, int G, int B)
{
    /// <summary>Square of the distance that the game compares; two corners of the colour cube lie 65025 apart.</summary>
    public int DistanceTo(Rgb o) => (R - o.R) * (R - o.R) + (G - o.G) * (G - o.G) + (B - o.B) * (B - o.B);

    public bool IsLight => R * 30 + G * 59 + B * 11 >= 12800;

    /// <summary>As the tables hold it.</summary>
    public override string ToString() => $"{R},{G},{B}";
}
