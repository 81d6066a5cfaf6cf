namespace HV;

/// <summary>A player in a ranking of goals or assists.</summary>
/// <param name="Place">From 1; equal counts get different places.</param>
public sealed record RankedPlayer(int Place, ClubPlayer Player, int Count)
{
    public static List<RankedPlayer> Best(List<HVKeyValuePair<ClubPlayer, int>> ranking, int most) =>
        [.. ranking.Take(most).Select(static (entry, i) => new RankedPlayer(i + 1, entry.key, entry.value))];
}
