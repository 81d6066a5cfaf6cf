/*
 * Turns the user's squad into a rating level and a list of positions for the scout. The
 * constructor does all the work once: it averages the ratings behind the stars, compares the best
 * player of each position with that level, and adds line-up positions that nobody can fill. If no
 * position is weak, AnyLine draws a line at random instead. Window then only shifts the finished
 * Average, so later changes to the squad need a new object.
 */
using Schema.Rules;

namespace HV;

/// <summary>What the scout reads from the user's squad: how good a new player should be, and where one is needed.</summary>
internal sealed class SquadNeeds
{
    /// <summary>The best three say little of a squad.</summary>
    public const int Stars = 3;

    private const int Starters = 11, Margin = 5, MostWeakPositions = 3;
    private const int GoodAbove = 10, SplendidAbove = 13;
    private const int DefencePercent = 20, DefenceOrMidfieldPercent = 55;

    private static readonly UIPosition[] Defence = [UIPosition.GK, UIPosition.LB, UIPosition.RB, UIPosition.CB, UIPosition.LWB, UIPosition.RWB, UIPosition.DM];
    private static readonly UIPosition[] Midfield = [UIPosition.LM, UIPosition.CM, UIPosition.RM, UIPosition.AM];
    private static readonly UIPosition[] Attack = [UIPosition.LW, UIPosition.RW, UIPosition.SS, UIPosition.CF];
    private static readonly UIPosition[] Spine = [UIPosition.CB, UIPosition.RW, UIPosition.CM, UIPosition.DM];

    private readonly int cap;

    public SquadNeeds(List<ClubPlayer> squad, Rng rng)
    {
        // The squad must have at least five players: with three or fewer the core is empty, and
        // with four core.Count - 1 is zero, and both are divisors.
        List<int> core = [.. squad.Select(static player => player.MainRating).OrderDescending().Take(Starters).Skip(Stars)];
        Average = core.Sum() / core.Count;
        HasKeeper = squad.Exists(static player => player.position[0] == UIPosition.GK);
        cap = squad.Max(static player => player.Rating()) + Margin;

        List<(UIPosition Position, int Best)> weak = [];
        HashSet<UIPosition> strong = [];
        foreach (var position in squad.GroupBy(static player => player.position[0]))
        {
            var best = position.Max(static player => player.MainRating);
            // The core's average with this player's rating taken out, as if he were one of the
            // core. With eight players averaging 70, a best of 60 gives 500 / 7 = 71 and is weak,
            // being below 66; a best of 80 gives 68 and is strong, being above 73.
            var others = (core.Count * Average - best) / (core.Count - 1);
            if (best < others - Margin) weak.Add((position.Key, best));
            if (best > others + Margin) strong.UnionWith([position.Key, .. FormationTool.GetSimilarPosition(position.Key)]);
        }
        // Rated 0, empty positions sort ahead of the merely weak ones when the list is cut to
        // three.
        weak.AddRange(Unfilled(squad).Select(static position => (position, 0)));
        Positions = weak.Count > 0
            ? [.. weak.OrderBy(static place => place.Best).Take(MostWeakPositions).Select(static place => place.Position)]
            : AnyLine(strong, rng);
    }

    /// <summary>Of the fourth to the eleventh best.</summary>
    public int Average { get; }

    public bool HasKeeper { get; }

    /// <summary>Where a good offer plays.</summary>
    public UIPosition[] Positions { get; }

    /// <summary>The ratings among which an offer of this kind is looked for.</summary>
    public (int Min, int Max) Window(GeneralScoutManager.RandomResult result) => result switch
    {
        GeneralScoutManager.RandomResult.Normal => (Average, Above(Margin)),
        GeneralScoutManager.RandomResult.Good => (Above(Margin), Above(GoodAbove)),
        GeneralScoutManager.RandomResult.Bad => (Average - Margin, Above(0)),
        _ => (Above(Margin), Above(SplendidAbove)),
    };

    /// <summary>Positions of the line-up for which the squad has nobody.</summary>
    private static IEnumerable<UIPosition> Unfilled(List<ClubPlayer> squad) => squad
        .Where(static player => player.roleInTeam != UIRole.SUB)
        .Select(static player => RolePosition.Of(player.roleInTeam))
        .Distinct()
        .Where(position => !squad.Exists(player => player.IsSkilledRole(position)));

    /// <summary>
    /// A draw below 20 takes Defence, 20 to 54 Midfield, the rest Attack. Spine steps in when the
    /// squad is strong in the whole line, and is not itself checked against strong, so the result
    /// is never empty.
    /// </summary>
    private static UIPosition[] AnyLine(HashSet<UIPosition> strong, Rng rng)
    {
        var line = rng.Range(0, 100) switch { < DefencePercent => Defence, < DefenceOrMidfieldPercent => Midfield, _ => Attack };
        UIPosition[] open = [.. line.Except(strong)];
        return open.Length > 0 ? open : Spine;
    }

    /// <summary>
    /// With an average of 70 and a cap of 82, 13 points more give 82, not 83.
    /// </summary>
    private int Above(int points) => Math.Min(cap, Average + points);
}
