/*
 * Fills the card of the next match and decides where a click on it leads. UpdateContinueStatus
 * takes the match from UserTeamArchives and fills competition, score, teams and star players in
 * turn; Continue asks for the match afresh and picks the window by the kind of competition. Old
 * results are told before a new match is entered.
 */
namespace HV;

public sealed partial class MainView
{
    public SceneObject roundInfo = null!, inProgressIcon = null!;
    public ChangeUIColorByCompetition spine = null!;
    public StringID title = null!;
    public StandingPlayer figure = null!, rival = null!;

    /// <summary>Shows the next match, or the score of one that was interrupted or is over.</summary>
    public void UpdateContinueStatus()
    {
        // Without a next match the card keeps what it showed before.
        if (UserTeamArchives.GetNextMatch() is not { } match) return;
        ShowCompetition(match);
        var running = match.IsInProgress;
        inProgressIcon.SetActive(running);
        title.SetString(running ? "in_progress" : "continue");
        Part("inProgress").SetActive(running || match.isFinished);
        // The exact opposite of the condition for the score, so one of the two is seen and never
        // both.
        Part("VS").SetActive(!running && !match.isFinished);
        Part("time").SetActive(running);
        // A running match takes score and time from its snapshot, a finished one takes the score
        // from the match itself.
        if (running) ShowScore(match.MatchSnapshot);
        else if (match.isFinished) Text("score").text = ShootOutLine.ScoreBefore(match, " : ") + ShootOutLine.Short(match.shootOut);
        ShowTeam(Part("Home"), match.homeTeam, true, match.awayId);
        ShowTeam(Part("Away"), match.awayTeam, false, match.homeId);
        ShowStars(match);
    }

    /// <summary>
    /// The names must exist below roundInfo, as callers use the result without a check.
    /// </summary>
    private SceneObject Part(string name) => roundInfo.FindDeep(name)!;
    private Label Text(string name) => Part(name).GetInChildren<Label>()!;

    private void ShowCompetition(CupMatchBase match)
    {
        var friendly = match.MatchManager.Type == MatchManagerType.Friendly;
        spine.ChangeColor(CompetitionLook.ColorOf(match.MatchManager));
        Text("Competition").text = friendly ? StringLoader.Instance.GetString("friendly_hint") : match.MatchManager.Name;
        Text("round").text = friendly ? StringLoader.Instance.GetString("friendly") : match.MatchManager.RoundName(match.round);
    }

    private void ShowScore(MatchSnapshot file)
    {
        var stored = file.ClientSnapshot;
        var (home, away) = file.ShootOut;
        // The stored scores include the goals of the shoot-out, so these are taken off: 5 and 4
        // with a shoot-out of 4 to 3 read 1 : 1, followed by the shoot-out.
        Text("score").text = $"{stored.HomeScore - home} : {stored.AwayScore - away}" + ShootOutLine.Short(file.ShootOut);
        // The time is in seconds and its fraction is cut off: 754.8 reads 12 : 34.
        Text("time").text = $"{(int)stored.CurrentTime / 60:00} : {(int)stored.CurrentTime % 60:00}";
    }

    private static void ShowTeam(SceneObject side, TeamsData team, bool isHome, int opponent)
    {
        side.Find("Text")!.Get<Label>()!.text = team.RealName;
        var logo = side.FindDeep("icon")!.Get<Image>()!;
        TeamAvatarHelper.MakeTeamLogo(logo, team, isHome, ((RectTransform)logo.Rect.Parent!).Rect, opponent);
    }

    /// <summary>The best men of both teams stand beside the card, the user's in front.</summary>
    private void ShowStars(CupMatchBase match)
    {
        // The kits have to be chosen before the jerseys are read below.
        MatchKits.Choose(match);
        var away = match.UserTeam == match.awayTeam;
        // The user's star goes to figure: with the user away, the home star moves to rival.
        ShowStar(away ? rival : figure, match.homeTeam, match.HomeJersey);
        ShowStar(away ? figure : rival, match.awayTeam, match.AwayJersey);
    }

    private static void ShowStar(StandingPlayer place, TeamsData team, int jersey)
    {
        // Goalkeepers are left out. If nobody else is in the team, the place stays as it was.
        if (team.Players.Where(static player => player.roleInTeam != UIRole.GK).MaxBy(static player => player.Rating()) is { } star) place.Dress(star, jersey);
    }

    /// <summary>
    /// The rest waits in a callback for the last bonus to be told. If there is a last season to
    /// tell, the season is not entered by this click.
    /// </summary>
    private static void Continue(RegionalLeague career) => CompetitionFlow.TellLastBonus(career, () =>
    {
        if (!CompetitionFlow.TellLastSeason(career)) WindowSteps.EnterSeason(career.GetCurrentFixtureList()!)?.SetBackBtnActive(true);
    });

    private static void Continue()
    {
        // A match that CheckContinueMatch takes up needs no window from here.
        if (UserTeamArchives.GetNextMatch() is not { } match || match.CheckContinueMatch(null)) return;
        if (match.MatchManager is FACup { RegionalLeague: null } && CompetitionFlow.TellLastCup()) return;
        // Asked before the test for a cup, so that a cup played within a career leads to the
        // career.
        if (match.MatchManager.RegionalLeague is { } career) Continue(career);
        else if (match.MatchManager is FACup cup) ViewManager.Instance.OpenWindow(WindowID.Win_EventEntryMenu, parameter: cup);
        else Win_Prematch.Open(FirstFriendly() ?? match, closeOther: false);
    }

    /// <summary>The match that the menu proposes to a new player is his first friendly, and as easy as behind the button of the friendlies.</summary>
    private static CupMatchBase? FirstFriendly() =>
        FriendlyMatchManager.Instance.CheckTeachingMatch() ? FriendlyMatchManager.Instance.GetNextMatch() : null;
}
