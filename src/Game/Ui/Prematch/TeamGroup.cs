namespace HV;

/// <summary>The teams of one continent or country.</summary>
public sealed record TeamGroup(string Name)
{
    public List<int> Teams { get; } = [];
}
