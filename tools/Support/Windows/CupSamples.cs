/*
 * Shows cup windows at chosen points of a cup. The base class begins a cup of the given type with
 * a number of matches won, hands it over in Prepare, and lets a sample fill its opened window from
 * that same cup. Some samples whistle or play one more match while opening, to get a result that
 * plain wins do not give. The form at the end of a name keeps samples of the same window apart.
 */
using Support.Competitions;
using static Support.Windows.SampleCompetitions;

namespace Support.Windows;

/// <summary>A window that is opened with a cup in which the user has won so many matches.</summary>
internal abstract class CupSample(string id, string type, int wins, string form = "") : IWindowSample
{
    public string Window => id;
    public string Name => Path.GetFileName(id) + form;

    /// <summary>
    /// Begun at first use and then kept, so Prepare and Opened see the same cup.
    /// </summary>
    protected FACup Played => field ??= Cups.Begin(type, wins);

    public object? Prepare() => Played;

    public virtual void Opened(WindowBase window) { }
}

internal sealed class DrawSample() : CupSample(WindowID.Win_CupGroup, WorldCup, wins: 0);

internal sealed class SmallDrawSample() : CupSample(WindowID.Win_CupGroup, NationsCup, wins: 0, ".six");

internal sealed class CupHubSample() : CupSample(WindowID.Win_EventEntryMenu, NationsCup, wins: 4);

internal sealed class GroupsSample() : CupSample(WindowID.Win_GroupStageInfo, WorldCup, wins: 2);

internal sealed class BracketSample() : CupSample(WindowID.Win_Cup_Fixtures, WorldCup, wins: 4)
{
    public override void Opened(WindowBase window) => ((CupFixtures)window).Fill(afterMatch: false);
}

internal sealed class WonBracketSample() : CupSample(WindowID.Win_Cup_Fixtures, WorldCup, AllRounds, ".won")
{
    public override void Opened(WindowBase window) => ((CupFixtures)window).Fill(afterMatch: true);
}

internal sealed class CupPrematchSample() : CupSample(WindowID.Win_Prematch, WomensCup, wins: 1, ".cup")
{
    /// <summary>
    /// One win leaves a match to come, which this window is filled with.
    /// </summary>
    public override void Opened(WindowBase window) => ((Win_Prematch)window).Fill(Played.GetNextMatch()!);
}

internal sealed class GroupResultsSample() : CupSample(WindowID.Win_MatchResults, WorldCup, wins: 1)
{
    /// <summary>
    /// Round 1 is there to show because the cup starts with one match won.
    /// </summary>
    public override void Opened(WindowBase window) => ((Win_MatchResults)window).Fill(Played.GetUserMatchByRound(1)!);
}

internal sealed class FinalResultsSample() : CupSample(WindowID.Win_MatchResults, NationsCup, AllRounds, ".final")
{
    public override void Opened(WindowBase window) => ((Win_MatchResults)window).Fill(Played.GetLastUserMatch()!);
}

/// <summary>The first match after the groups went to a shoot-out.</summary>
internal sealed class ShootOutResultsSample() : CupSample(WindowID.Win_MatchResults, NationsCup, wins: 4, ".penalties")
{
    public override void Opened(WindowBase window)
    {
        var match = Played.Whistle((6, 5));
        // Two are taken off each side: 6 and 5 leave 4 and 3, so whoever leads in the score also
        // wins the shoot-out.
        match.ShootOut = (match.homeScore - 2, match.awayScore - 2);
        ((Win_MatchResults)window).Fill(match);
    }
}

/// <summary>The user has won the first match of a tie.</summary>
internal sealed class FirstLegSample() : CupSample(WindowID.Win_MatchResults, TwoLeggedCup, wins: 7, ".first_leg")
{
    /// <summary>
    /// Filled with the next match after seven wins, not with the last one won.
    /// </summary>
    public override void Opened(WindowBase window) => ((Win_MatchResults)window).Fill(Played.GetNextMatch()!);
}

/// <summary>He has lost the return match, but not the tie.</summary>
internal sealed class ReturnLegSample() : CupSample(WindowID.Win_MatchResults, TwoLeggedCup, wins: 7, ".return_leg")
{
    public override void Opened(WindowBase window) => ((Win_MatchResults)window).Fill(Played.Whistle((0, 1)));
}

internal sealed class CupWonSample() : CupSample(WindowID.Win_CompetitionResult, WorldCup, AllRounds)
{
    public override void Opened(WindowBase window) => ((Win_CompetitionResult)window).Fill(Played, Played.GetLastUserMatch()!);
}

internal sealed class CupLostSample() : CupSample(WindowID.Win_CompetitionResult, NationsCup, wins: 4, ".lost")
{
    private CupMatchBase? lost;

    /// <summary>
    /// The round is lost 0 to 1 at the first opening only; later ones show the same match again
    /// instead of playing another.
    /// </summary>
    public override void Opened(WindowBase window) => ((Win_CompetitionResult)window).Fill(Played, lost ??= Played.PlayRound((0, 1)));
}
