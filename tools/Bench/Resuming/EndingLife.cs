/*
 * Runs the game in one process up to a chosen point around the end of a match, a new season or an
 * edited name, reports what is stored and idles until it is killed. KilledMatches first starts a
 * life that prepares a folder, then lives on copies of it that go to a moment, and later ones that
 * look again or lead on. Live picks the path from the moment and the kind. The reports go out
 * through LifeReport.Write, and the bench compares them between lives.
 */
using Common;
using HV;
using Support.Competitions;
using static Bench.Resuming.LifeReport;

namespace Bench.Resuming;

/// <summary>
/// A life that is killed after a last whistle, on the way into a new season or after an edit. Its folder holds what <see cref="Prepare"/> has made.
/// </summary>
internal sealed class EndingLife(string folder, string kind) : KilledLife(folder)
{
    public const string Preparing = "prepare", Looking = "look", Whistle = "at the whistle", Edit = "edit";

    /// <summary>So many windows lie between the last match and the new season at most.</summary>
    private const int MostWindows = 30;

    private const int EditedTeam = 10_001;

    public static readonly string[] Matches = ["league", "master league", "last day", "second leg", "cup final"];
    public static readonly string[] Seasons = ["club season", "master season"];

    /// <summary>Each after the one before it.</summary>
    public static readonly string[] Moments = [Whistle, "in the scene", "in the highlights", "at the statistics", "on the way out", "among the results"];

    private static ViewManager Views => ViewManager.Instance;
    private static RegionalLeague Career => RegionalLeagueManager.Instance.LastPlayed!;

    public void Live(string moment)
    {
        Begin();
        // The three fixed words are tested before the season kinds, because a season is prepared
        // with a word too. Only after them is the moment of a season a number of windows.
        if (moment == Preparing) Prepare();
        else if (moment == Edit) EditName();
        else if (moment == Looking) Look();
        else if (Seasons.Contains(kind)) LeadOn(int.Parse(moment));
        else PlayTo(moment);
        RunUntilKilled();
    }

    private void Prepare()
    {
        Lessons.Skip();
        // The seed depends on the kind alone, so each preparation of a kind starts from the same
        // number: 6 for "league", 8 for "last day".
        Rng.Shared = new Rng(kind.Length);
        switch (kind)
        {
            case "league": Remember(Careers.Club(matches: 3)); break;
            case "master league": Remember(Careers.Master(matches: 3)); break;
            case "last day": Remember(PlayUpToLastDay(Careers.Club())); break;
            case "club season": Remember(Careers.Club().PlaySeason((3, 0))); break;
            case "master season": Remember(Careers.Master().PlaySeason((3, 0))); break;
            // The cups are set as LastPlayedCup, which PlayTo asks before it turns to the career.
            case "second leg": FACupManager.Instance.LastPlayedCup = Cups.Begin("Europe_Champions", wins: 7); break;
            case "cup final": FACupManager.Instance.LastPlayedCup = Cups.Begin(wins: 6); break;
        }
        // The folder is copied once this life has been killed, so everything must be on the disk
        // before it reports ready.
        Flush();

        static void Remember(RegionalLeague career) => career.Today().RememberAsLastPlayed();
    }

    private static RegionalLeague PlayUpToLastDay(RegionalLeague career)
    {
        // Stops with the league match of the last round still to be played. Other days, and
        // earlier rounds, are played 3-0 on the way.
        while (career.Today() is not LeagueMatch match || match.round < match.MatchManager.MaxRound)
        {
            career.PlayToday((3, 0));
            career.NextDay();
        }
        return career;
    }

    /// <summary>Of the user's side, so that each closing scene is seen: those of a draw, a defeat, a victory and the trophies.</summary>
    private int Lead => kind switch { "league" => 0, "second leg" => -5, _ => 3 };

    /// <summary>Today's match comes to its end, and the game runs on to the moment.</summary>
    private void PlayTo(string moment)
    {
        var fixture = FACupManager.Instance.LastPlayedCup?.GetNextMatch() ?? Career.Today();
        TestSample.matchData = fixture;
        MonoHelper.StartCoroutine(SceneHelper.SwitchToGame(fixture, null));
        Until(static () => Find<TestSample>() is { CurrentState: AIMatchState.Runing } && Football.Library.Match is { Live: true });
        var match = Find<TestSample>()!;
        EngineWork.Wait();
        var lead = Lead;
        // The sign picks the side: -5 gives the opponent five goals, and 0 skips the loop and
        // passes the wait below at once.
        for (var goal = 0; goal < Math.Abs(lead); goal++) Practice.Score(EngineWork.Resting!, lead > 0 ? match.UserTeamId : match.OpponentId);
        Until(() => match.Socres.Sum() >= Math.Abs(lead));
        // The final messages are fed in by hand, so the match ends without its remaining minutes
        // being played.
        SoccerMatchAI.ReadMessage((ushort)OpCode.GameOver, []);
        SoccerMatchAI.ReadMessage((ushort)OpCode.ScSfxFullTime, []);
        // Watching means that ScriptedPlayer skips nothing while the match is being settled.
        Until(() => fixture.isFinished, watches: true);
        // Leaves before the save is awaited and before anything is told. The kill may thus come
        // before the write, and KillAfterWhistle accepts a resumed match for this moment only.
        if (moment == Whistle) return;

        SaveWriter.Finish(TimeSpan.FromSeconds(LongestWait));
        Tell();
        if (moment == Moments[1]) return;
        // The highlights may not come up, so a vanished match or open statistics end the wait as
        // well.
        Until(() => !match.Alive() || match.highlightUI.Owner.Active || Views.IsWindowOpen(WindowID.Win_Statistics));
        if (moment == Moments[2]) return;
        Until(static () => Views.IsWindowOpen(WindowID.Win_Statistics));
        if (moment == Moments[3]) return;
        Until(() => !match.Alive() || !Views.IsWindowOpen(WindowID.Win_Statistics));
        if (moment == Moments[4]) return;
        Until(static () => Find<TestSample>() == null && Views.WindowCount > 0 && !Views.IsWindowOpen(WindowID.Win_Loading));
    }

    private void Look()
    {
        Flush();
        if (Find<MainView>()!.inProgressIcon.ActiveSelf) Write(Kind.Offer, "a match to go on with");
        Tell();
    }

    /// <summary>Presses the button that leads on, from the main menu into the new season, or only so many times.</summary>
    private void LeadOn(int windows)
    {
        Find<MainView>()!.btnContinue.onClick.Invoke();
        Run(10);
        // The hub alone does not end the loop; a season must also have been counted. With 0
        // windows nothing is pressed after Continue, and int.MaxValue goes all the way.
        for (var pressed = 0; pressed < windows && !(Views.GetCurrentWindow() is CareerHub && Career.GetSeasonCount() > 0); pressed++)
        {
            if (pressed > MostWindows) throw new InvalidOperationException($"{Views.CurrentWindowId} leads nowhere.");
            var window = Views.GetCurrentWindow()!;
            // The rating window is closed directly. Any other must show exactly one primary
            // button, or Single throws.
            if (window is Win_Rating) window.Close();
            else window.Owner.GetAll<Button>(inactive: false).Single(static button => button.primary).onClick.Invoke();
            Until(() => Views.GetCurrentWindow() != window, watches: true);
            Run(10);
        }
        // Sorted, so that the results of two lives can be compared as plain text.
        var titles = PlayerSetting.setting.Localdata.CompetitionsHonor.Keys.Order();
        // A State line names the window where the presses ran out. KillOnTheWayToNewSeason takes
        // its absence as the new season reached and ends its loop.
        if (Views.GetCurrentWindow() is CareerHub && Career.GetSeasonCount() > 0)
            Write(Kind.Result, $"{Career.SeasonYear} {Career.Calendar().Name} {Career.FinancialArchive?.Coin} {string.Join(' ', titles)}");
        else Write(Kind.State, Path.GetFileName(Views.CurrentWindowId));
    }

    private void EditName()
    {
        // A fresh Guid makes each edit unique, so an older name cannot pass for it.
        TeamDataManager.GetProto(EditedTeam)!.TeamName.Value = $"Edited {Guid.NewGuid()}";
        Flush();
        Tell();
    }

    private void Tell()
    {
        // For an edit the name comes from the loaded team data, which a later life has read in at
        // its own start.
        var stored = kind == Edit ? [TeamDataManager.GetProto(EditedTeam)!.TeamName.Value] : StoredProgress.Of(Folder);
        foreach (var line in stored) Write(Kind.Result, line);
    }

    /// <summary>The save tick comes twice a second.</summary>
    private void Flush()
    {
        // Ten frames of .1 second make one second of game time, enough for a save tick to fall
        // within it.
        Run(10);
        if (!SaveWriter.Finish(TimeSpan.FromSeconds(LongestWait))) throw new TimeoutException("The saves were not written.");
    }

    private void Run(int frames)
    {
        for (var i = 0; i < frames; i++) Frame();
    }
}
