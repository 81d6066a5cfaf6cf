namespace HV;

/// <summary>Runs a match.</summary>
public sealed partial class TestSample
{
    /// <summary>The fixture that the match scene plays.</summary>
    public static CupMatchBase? matchData { get; set; }
}
