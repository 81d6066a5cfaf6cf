using static Playthrough.Visitor;

namespace Playthrough;

public sealed class WomensCupTests : IDisposable
{
    private readonly Evening evening = new("womens-cup");

    private static int Goals => Evening.Match!.Socres.Sum();

    public void Dispose() => evening.Dispose();

    [PictureFact]
    public void The_womens_cup_is_left_after_a_goal_and_its_slot_leads_back_into_the_match()
    {
        using var gamepad = new SystemGamepad();
        var pad = WithGamepad(evening, gamepad);
        pad.Use("MainView/BtnWomenWorldCup");
        pad.ChooseAnotherTeam();
        pad.GoOnTo(Prematch);
        pad.EnterStadium();
        Assert.True(TestSample.matchData is { homeTeam.IsFemale: true, awayTeam.IsFemale: true });
        pad.LearnKeys();
        pad.Play(() => Goals > 0 && pad.IsInOpenPlay, ScoreOnce);
        var goals = Goals;
        pad.Hand.Tap(Keys.PadStart);
        pad.Use($"{Statistics}/btnQuit", "Win_Confirm/btnOk", "MainView/BtnWomenWorldCup", "Win_Archives/Toggle");
        evening.Until(static () => Evening.Match != null);
        pad.AwaitPlay();
        Assert.Equal(goals, Goals);
        evening.Keep("resumed");
    }

    private static void ScoreOnce(Football.Match match)
    {
        if (match.Periods.Goals.Count == 0) Scripts.StayAhead(match);
    }
}
