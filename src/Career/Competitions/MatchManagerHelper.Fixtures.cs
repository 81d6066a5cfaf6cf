using Srv;
using static HV.LeagueProto;

namespace HV;

public partial class MatchManagerHelper
{
    /// <summary>
    /// Lets every team meet every other: the first stays, the others move round it. The number of teams must be even.
    /// </summary>
    public static void GenerateGroupMatchs(MatchFormat format, IEnumerable<int> teams, Action<MatchData> OnGenerate)
    {
        List<int> circle = [.. teams];
        var returns = new List<MatchData>();
        for (var round = 1; round < circle.Count; round++)
        {
            for (var i = 0; i < circle.Count / 2; i++)
            {
                int home = circle[i], away = circle[^(i + 1)];
                if (round % 2 == 0) (home, away) = (away, home);
                OnGenerate(new MatchData { HomeId = home, AwayId = away, Round = round });
                returns.Add(new MatchData { HomeId = away, AwayId = home, Round = round + circle.Count - 1 });
            }
            var last = circle[^1];
            circle.RemoveAt(circle.Count - 1);
            circle.Insert(1, last);
        }
        if (format == MatchFormat.RoundRobin) return;
        if (format == MatchFormat.DoubleRoundReversedRobin) returns.Reverse();
        foreach (var match in returns) OnGenerate(match);
    }
}
