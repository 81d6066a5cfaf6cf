/*
 * Plays one match across several processes, each killed at a set moment, and reports enough for
 * the bench to check that the next goes on where the last stood. Live starts or resumes the match,
 * plays to the moment of its number and, in the last lives, tells the result. Enter finds the
 * match and reports each engine timestamp, while Frame reports changes between timestamps.
 * LifeReport compares these lines with what the following life resumes.
 */
using Common;
using EngineMessages;
using HV;
using Support.Competitions;
using static Bench.Resuming.LifeReport;

namespace Bench.Resuming;

/// <summary>A life that is killed in the middle of a match.</summary>
internal sealed class KilledGame(string folder, string kind) : KilledLife(folder)
{
    private const int GroupRounds = 3, SecondsBeforeIncident = 200, MinuteMilliseconds = 60000, AutomaticSubstitutions = 1;

    private TestSample? match;
    private MatchAccount? told;
    /// <summary>
    /// Timestamps heard in this life. PlayTo waits for it to grow, to know that a new one has come
    /// after the moment.
    /// </summary>
    private int stamps;

    /// <summary>The cup's fixtures, or those of the career's league and cups.</summary>
    private List<CupMatchBase> Fixtures => kind == Moment.Cup
        ? FACupManager.Instance.singleCupMode.Single(static cup => cup.UserTeamData != null).Matchs
        : RegionalLeagueManager.Instance.LastPlayed!.Today().MatchManager.Matchs;

    /// <summary>
    /// With three moments, life 0 starts the match and plays to the first, lives 1 and 2 resume and
    /// play to the next, life 3 resumes and plays to the end, and later ones only tell the result.
    /// </summary>
    public void Live(int life)
    {
        Begin();
        var moments = Moment.Of(kind);
        if (life == 0) StartFirst();
        else if (life <= moments.Length) Resume();
        if (life < moments.Length) PlayTo(moments[life]);
        else if (life == moments.Length) Until(static () => TestSample.matchData!.isFinished && SaveWriter.Finish(TimeSpan.FromSeconds(LongestWait)));
        if (life >= moments.Length) TellResult();
        RunUntilKilled();
    }

    private void StartFirst()
    {
        Lessons.Skip();
        EasySave.SetInt("SubstitutionOption", AutomaticSubstitutions);
        var fixture = kind == Moment.Cup ? Cups.Begin(wins: GroupRounds).GetNextMatch()! : Careers.Club(matches: 1).Today();
        // Later lives are new processes, so they find the fixture by this stored number, which
        // TellResult uses as an index into Fixtures.
        EasySave.SetInt("killed_fixture", fixture.Id);
        fixture.RememberAsLastPlayed();
        TestSample.matchData = fixture;
        MonoHelper.StartCoroutine(SceneHelper.SwitchToGame(fixture, null));
        Enter();
        // the new competition reaches the disk by the real clock
        PlayerSetting.Save();
        LocalArchivesManager.CheckDirtyFlag();
    }

    private void Resume()
    {
        var menu = Find<MainView>()!;
        // LifeReport expects this very wording. The goals of all lines are summed: "1:1" above
        // "(4:2)" gives 5 : 3.
        if (menu.inProgressIcon.ActiveSelf) Write(Kind.Offer, $"{Goals(0)} : {Goals(1)} at {TextOf("time")}");
        menu.btnContinue.onClick.Invoke();
        Enter();
        Until(() => match!.CurrentState > AIMatchState.FirstFrame);
        // Without a snapshot no Resumed line is written, and LifeReport counts that as a match not
        // resumed.
        if (!match!.HasMatchSnapshot) return;
        Write(Kind.Resumed, match.matchElapsedTime, MatchAccount.Of(match));
        // should it be killed before its next timestamp, this one still holds
        Write(Kind.Stamp, match.Resumed!.Client.CurrentTime, MatchAccount.Of(match));

        // a shoot-out has its goals in a second line
        int Goals(int team) => TextOf("score").Split('\n').Sum(line => int.Parse(line.Trim('(', ')').Split(':', '-')[team]));

        string TextOf(string name) => menu.roundInfo.FindDeep(name)!.GetInChildren<Label>()!.text;
    }

    private void Enter()
    {
        // The condition also sets the field, which the listener below and Frame rely on.
        Until(() => (match = Find<TestSample>()) != null);
        Connection.Instance.AddListener(message =>
        {
            if ((OpCode)message.OpCode != OpCode.ScTimestamp) return;
            stamps++;
            var stamp = message.Parse<MatchTimestamp>();
            // that of a break tells the next period, and that of a goal comes before the goal is shown
            var score = $"{stamp.Phase} {string.Join('-', stamp.Progress.MatchScore)}";
            var account = MatchAccount.Of(match!, settled: false) with { Score = score, Scorers = $"{Scorers(stamp, 0)}/{Scorers(stamp, 1)}" };
            // Milliseconds become the whole seconds in which LifeReport compares clocks.
            Write(Kind.Stamp, stamp.Progress.MatchTime / 1000, account);
        });
    }

    /// <summary>
    /// One side's goals as player@minute: player 9 scoring at 2,700,000 ms gives "9@45", and an own
    /// goal gives "9@45own".
    /// </summary>
    private static string Scorers(MatchTimestamp stamp, int team) => string.Join(',',
        from goal in stamp.Progress.GoalInfo
        where goal.Teamid == team
        select $"{goal.Playerid}@{goal.Time / MinuteMilliseconds}{(goal.OwnGoal ? "own" : "")}");

    private void PlayTo(Moment moment)
    {
        if (moment.Cause is { } cause)
        {
            var since = match!.matchElapsedTime;
            // The moment gets a while to come by itself; only if it has not is it brought about.
            Until(() => moment.HasCome(match!) || HasPlayedAWhile(since));
            if (!moment.HasCome(match!)) cause(match!);
        }
        Until(() => moment.HasCome(match!));
        // Counted after the moment has come, so that only a later timestamp, once written, ends
        // the wait. A moment that is not Stored returns at once, and the kill may precede the
        // write.
        var before = stamps;
        if (moment.Stored) Until(() => stamps > before && SaveWriter.Finish(TimeSpan.FromSeconds(LongestWait)));
    }

    /// <summary>
    /// With since at 600 this holds from 801 match seconds on, and only in live play, so that no
    /// cause is forced into a stoppage.
    /// </summary>
    private bool HasPlayedAWhile(int since) =>
        match!.CurrentState == AIMatchState.Runing && match.matchElapsedTime > since + SecondsBeforeIncident && Football.Library.Match is { Live: true };

    /// <summary>The result, and all that a second settlement would count twice.</summary>
    private void TellResult()
    {
        // a cup that he has lost is gone at the next start
        if (kind == Moment.Cup && FACupManager.Instance.singleCupMode.TrueForAll(static cup => cup.IsFinish()))
        {
            // Must return before Fixtures is read, since its Single throws when no cup has the
            // user's team.
            Write(Kind.Result, "knocked out");
            if (Directory.EnumerateFiles(Folder, "last_match.dat", SearchOption.AllDirectories).Any()) Write(Kind.Error, "a snapshot is left");
            return;
        }
        var fixture = Fixtures[EasySave.GetInt("killed_fixture")];
        var played = Fixtures.Count(static each => each is { isFinished: true, UserTeam: not null });
        var injured = fixture.UserTeam!.Players.Count(static player => player.IsInjury);
        // Ordered by key, because KillInMatch compares the whole result line between lives as
        // text.
        var scorers = string.Join(',', fixture.Goals.OrderBy(static goals => goals.Key).Select(static goals => $"{goals.Key}x{goals.Value}"));
        var offered = fixture.MatchSnapshot.HasSnapshot ? "a snapshot" : "no snapshot";
        Write(Kind.Result, $"{fixture.homeScore}-{fixture.awayScore}, {played} played, {injured} injured, scorers {scorers}, {offered}");
        if (!fixture.isFinished || fixture.MatchSnapshot.HasSnapshot) Write(Kind.Error, "the match is still open");
    }

    protected override void Frame()
    {
        base.Frame();
        // Frames also run before a match has been found, from Begin onwards; those report nothing.
        if (match is not { ClearReady: true }) return;
        EngineWork.Wait();
        if (EngineWork.Resting is not { } engine) return;
        var account = MatchAccount.Of(match, settled: false);
        // Written only when the account differs from the last one told. LifeReport accepts men,
        // cards and injuries from any of these lines since the matching timestamp.
        if (account != told) Write(Kind.State, match.matchElapsedTime, told = account);
        // From 4,800,000 ms, the 80th minute, a cup match is held level in each running frame.
        if (kind == Moment.Cup && engine.Periods.Time > 80 * 60000 && match.CurrentState == AIMatchState.Runing) Practice.KeepLevel(engine);
    }
}
