using Football;

namespace Bench.Figures;

using Match = Football.Match;

/// <summary>
/// Something that happens in matches, and the steps to film before and after it.
/// Nobody does it when the answer is negative; officials come after the players.
/// </summary>
internal sealed record Situation(string Name, int Before, int After, Func<Match, Past, int> Who)
{
    /// <summary>What he is told to do then, for movements that matches show too seldom.</summary>
    public BodyAction Ordered { get; init; }
}
