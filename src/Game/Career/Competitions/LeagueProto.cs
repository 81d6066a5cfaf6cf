namespace HV;

/// <summary>The definition of a league.</summary>
public sealed partial class LeagueProto
{
    /// <summary>Places at the top that go up.</summary>
    public int qualifiedSlots { get; init; }

    /// <summary>Places at the bottom that go down.</summary>
    public int relegationSlots { get; init; }
}
