namespace HV;

public partial class CupMatchBase
{
    /// <summary>The result of a match as its competition and its players take it.</summary>
    /// <param name="inGamePlayers">The home side's players, then the away side's.</param>
    /// <param name="scores">Home and away.</param>
    /// <param name="Goals">By player id.</param>
    /// <param name="Assists">By player id.</param>
    public sealed record MatchSettlementData(
        InGamePlayer[][]? inGamePlayers, int[] scores, CupMatchBase match, IDictionary<int, int> Goals, IDictionary<int, int> Assists);
}
