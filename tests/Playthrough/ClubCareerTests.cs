using Support.Competitions;
using static Playthrough.Visitor;

namespace Playthrough;

public sealed class ClubCareerTests : IDisposable
{
    private const string Hub = "Win_Season", NewSeason = "Win_ShowCups";

    private readonly Evening evening = new("club-career");

    private static RegionalLeague Career => RegionalLeagueManager.Instance.LastPlayed!;

    public void Dispose() => evening.Dispose();

    [PictureFact]
    public void A_club_career_goes_through_its_first_season_into_the_next()
    {
        var developer = new Developer(evening);
        developer.Switch("MainView/btnSetting");
        using var gamepad = new SystemGamepad();
        var pad = WithGamepad(evening, gamepad);
        pad.Use("MainView/League", "Win_Choose_League/btnContinue");
        pad.ChooseAnotherTeam();
        pad.GoOnTo(Hub);
        var year = Career.SeasonYear;
        pad.GoOnTo(Prematch);
        pad.EnterStadium();
        developer.Win();
        pad.GoOnTo(Hub);
        evening.Keep("after-a-match");
        pad.Use($"{Hub}/btnStartSchedule");
        LookAround(pad);

        pad.Back($"{Hub}/back");
        pad.Use("Win_Confirm/btnOk", "MainView/btnContinue");
        pad.GoOnTo(Hub);
        var keys = WithKeys(evening);
        while (Career.SeasonYear == year) PassOverMatches(keys);
        evening.AssertPassed(NewSeason, Hub, "Win_CompetitionResult", NewSeason, Hub);
        evening.Keep("next-season");
        Assert.Equal((year + 1, 1), (Career.SeasonYear, Career.Calendar().league.Round));

        developer.Switch($"{Hub}/btnSetting");
        SkipToday(keys);
    }

    private static void SkipToday(Visitor visitor)
    {
        visitor.GoOnTo(Prematch);
        visitor.EnterStadium();
        visitor.SkipInMarchIn();
        visitor.GoOnTo(Hub);
        Assert.True(Career.Today().isFinished);
    }

    private static void LookAround(Visitor visitor)
    {
        (string Button, string Window)[] ways =
            [("btnCalendar", "Win_SeasonCalendar"), ("BtnInfo", "Win_SeasonInfo"), ("btnPlayerRank", "Win_PlayerRank"), ("btnFromation", LineUp)];
        foreach (var (button, window) in ways)
        {
            visitor.Use($"{Hub}/{button}");
            visitor.Back($"{window}/back");
        }
    }

    /// <summary>The crest passes over ten of them.</summary>
    private void PassOverMatches(Visitor visitor)
    {
        if (Career.Today().isFinished) visitor.Use($"{Hub}/btnStartSchedule");
        Developer.Favour(Career.UserTeam!);
        WithMouse(evening).Use($"{Hub}/crest");
        visitor.GoOnTo(Hub);
    }
}
