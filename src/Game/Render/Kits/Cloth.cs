namespace HV;

/// <summary>One piece of a kit: its pattern and the colours that go into it.</summary>
public struct Cloth
{
    /// <summary>The pattern's texture; none when the kit lacks this piece.</summary>
    public string? ClothPath;
    public Color? MainColor;
    public Color? AuxilColor;

    public override readonly int GetHashCode() => new LookHash().AddText(ClothPath).Add(MainColor).Add(AuxilColor).Value;
    public override readonly bool Equals(object? obj) => obj!.GetHashCode() == GetHashCode();
}
