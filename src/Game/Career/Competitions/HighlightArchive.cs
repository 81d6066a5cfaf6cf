namespace HV;

/// <summary>The stored highlights of one fixture.</summary>
public sealed class HighlightArchive(CupMatchBase match)
{
    public CupMatchBase Match { get; } = match;

    public void Delete() { }
}
