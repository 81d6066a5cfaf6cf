namespace HV;

/// <summary>Results of matches that nobody plays.</summary>
public static partial class FakeScoresCalculator
{
    private const int MostDifference = 50, FirstPoints = 10;

    /// <summary>Percent for each number of goals between equal teams.</summary>
    internal static readonly float[] AbilityBase = [30, 45, 17, 6.5f, 1, .3f, .1f, .1f, 0, 0, 0];

    // What each point of difference adds to these percents: the first ten points, then the others.
    internal static readonly float[] highAbilityLowIncrement = [-2.5f, -2, 2.3f, 1.65f, .3f, .12f, .09f, .04f, 0, 0, 0];
    internal static readonly float[] highAbilityHighIncrement = [-.1f, -.5f, -.63f, .15f, .53f, .34f, .18f, .01f, .01f, .01f, 0];
    internal static readonly float[] lowAbilityLowIncrement = [2, -.1f, -1.2f, -.56f, -.09f, -.03f, -.01f, -.01f, 0, 0, 0];
    internal static readonly float[] lowAbilityHighIncrement = [.99f, -.85f, -.11f, -.02f, 0, 0, 0, 0, 0, 0, 0];

    /// <summary>Results of shoot-outs, the winner first, as often as they occur.</summary>
    private static readonly (int Winner, int Loser)[] penaltyScore =
    [
        .. Times(4, 5, 4), .. Times(9, 4, 3), .. Times(1, 4, 1), .. Times(5, 3, 2), .. Times(2, 3, 1), .. Times(4, 4, 2), .. Times(4, 5, 3),
    ];

    /// <param name="userBuff">How much stronger the user's side is taken.</param>
    /// <param name="shootOut">Lets a shoot-out decide a level match that needs a winner.</param>
    /// <param name="timeLeft">The part of a match that is simulated.</param>
    public static void CalculateFakeScores(CupMatchBase match, float userBuff, bool shootOut = true, float timeLeft = 1) =>
        CalculateFakeScores(match, userBuff, shootOut, timeLeft, Rng.Shared);

    internal static void CalculateFakeScores(CupMatchBase match, float userBuff, bool shootOut, float timeLeft, Rng rng)
    {
        var (home, away) = Abilities(match, userBuff);
        var difference = Math.Min(Math.Abs(home - away), MostDifference);
        var strong = CalculateFakeScoresByDiffAbility(difference, highAbilityLowIncrement, highAbilityHighIncrement, rng);
        var weak = CalculateFakeScoresByDiffAbility(difference, lowAbilityLowIncrement, lowAbilityHighIncrement, rng);
        (strong, weak) = (GoalsWithin(timeLeft, strong, rng), GoalsWithin(timeLeft, weak, rng));
        var homeIsStrong = home > away;
        (match.HomeScore, match.AwayScore) = homeIsStrong ? (strong, weak) : (weak, strong);
        (match.homeScoreInNormalTime, match.awayScoreInNormalTime) = (match.homeScore, match.awayScore);
        match.ShootOut = default;
        if (shootOut && match.HasPenalties && match.HomeScoreOfTwoMatchs == match.AwayScoreOfTwoMatchs) ShootOut(match, rng);
        CalculateStatistics(match, rng);
    }

    /// <summary>Draws the goals of one side.</summary>
    internal static int CalculateFakeScoresByDiffAbility(int diff, float[] lowIncrement, float[] hightIncrement, Rng rng)
    {
        var drawn = rng.Range(0f, 100f);
        var sum = 0f;
        for (var goals = 0; goals < AbilityBase.Length; goals++)
        {
            sum += AbilityBase[goals] + lowIncrement[goals] * Math.Min(diff, FirstPoints) + hightIncrement[goals] * Math.Max(diff - FirstPoints, 0);
            if (drawn <= sum) return goals;
        }
        return AbilityBase.Length - 1;
    }

    /// <summary>The drawn goals fall at any time of a whole match, and those count that fall in its rest.</summary>
    private static int GoalsWithin(float timeLeft, int goals, Rng rng) =>
        timeLeft >= 1 ? goals : Enumerable.Range(0, goals).Count(_ => rng.Range(0f, 1f) < timeLeft);

    /// <summary>A user whose side is not the stronger one even so gets a little more than the opponent's ability.</summary>
    private static (int Home, int Away) Abilities(CupMatchBase match, float userBuff)
    {
        int home = match.homeTeam.Ability, away = match.awayTeam.Ability;
        if (match.UserTeam == match.homeTeam) home = Buffed(home, away);
        else if (match.UserTeam == match.awayTeam) away = Buffed(away, home);
        return (home, away);

        int Buffed(int user, int opponent)
        {
            var buffed = (int)(user * userBuff);
            return buffed > opponent ? buffed : (int)((userBuff - .1f) * opponent);
        }
    }

    private static void ShootOut(CupMatchBase match, Rng rng)
    {
        var (winner, loser) = rng.Pick(penaltyScore);
        var (home, away) = rng.Range(0, 2) == 0 ? (winner, loser) : (loser, winner);
        match.HomeScore += home;
        match.AwayScore += away;
        match.ShootOut = (home, away);
    }

    private static IEnumerable<(int, int)> Times(int times, int winner, int loser) => Enumerable.Repeat((winner, loser), times);
}
