/*
 * Credits the goals of a simulated result to players, adding to the match's goal and assist counts
 * by player id. Each goal draws a line of the team by weight, then a player from that line.
 */
using Schema.Rules;

namespace HV;

public static partial class FakeScoresCalculator
{
    private const int Starters = 11;

    internal static void CalculateStatistics(CupMatchBase match, Rng rng)
    {
        // Goals of a shoot-out are left out, so they get no scorer.
        Name(match.homeTeam, match.homeScoreInNormalTime);
        Name(match.awayTeam, match.awayScoreInNormalTime);

        void Name(TeamsData team, int goals)
        {
            List<ClubPlayer> eleven = [.. team.Players.Take(Starters)];
            for (var i = 0; i < goals; i++)
            {
                var scorer = CalculateStatistics(eleven, true, rng);
                Count(match.Goals, scorer);
                // nobody prepares his own goal
                Count(match.Assists, CalculateStatistics(eleven.FindAll(player => player.id != scorer), false, rng));
            }
        }
    }

    /// <summary>Who scored or assisted: forwards score most, midfielders assist most.</summary>
    internal static int CalculateStatistics(List<ClubPlayer> players, bool isGoal, Rng rng)
    {
        var lines = players.Where(player => player.roleInTeam != UIRole.GK).ToLookup(player => LineOf(RolePosition.Of(player.roleInTeam)));
        List<ClubPlayer> defence = [.. lines[0]], midfield = [.. lines[1]], attack = [.. lines[2]];
        // With three forwards, draws 0 to 59 pick attack, 60 to 89 midfield, the rest defence.
        // With fewer, 105 lies above every draw, so defence scores only when midfield is empty.
        var (byAttack, byMidfield) = !isGoal ? (15, 75) : attack.Count > 2 ? (60, 90) : (45, 105);
        var drawn = rng.Range(0, 100);
        // An empty line passes its share on; the first player is taken only if all are
        // goalkeepers.
        List<ClubPlayer> chosen =
            attack.Count > 0 && drawn < byAttack ? attack
            : midfield.Count > 0 && drawn < byMidfield ? midfield
            : defence.Count > 0 ? defence
            : midfield.Count > 0 ? midfield
            : attack.Count > 0 ? attack
            : players[..1];
        return rng.Pick(chosen).id;
    }

    /// <summary>
    /// Relies on the order in which UIPosition declares its values: defence, midfield, attack.
    /// </summary>
    private static int LineOf(UIPosition position) => position switch
    {
        <= UIPosition.LWB => 0,
        <= UIPosition.AM => 1,
        _ => 2,
    };

    private static void Count(IDictionary<int, int> counts, int player) => counts[player] = (counts.TryGetValue(player, out var count) ? count : 0) + 1;
}
