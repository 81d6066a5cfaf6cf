/*
 * Drives a random player through a cup or a career and keeps him moving. Each Act lets the player
 * do one thing, then Watch records the place reached and throws when nothing changes, and outside
 * a match ChooseWay and LeadBack bring him towards the next one. StirMatch runs apart from Act, as
 * an update listener, and puts goals, fouls, injuries and early ends into a running match. Player,
 * listener and evening draw from one dice, so an added or moved draw changes all that follows for
 * a seed. Stop must be called to take the listener off again.
 */
using System.Diagnostics;
using Football;
using Support.Competitions;
using Support.Cutscenes;
using Support.Windows;

namespace Support;

/// <summary>
/// A <see cref="WildPlayer"/> in a cup or a career. He is led back when he strays, and his matches are short and full of incidents.
/// Where nothing he does leads on, it throws.
/// </summary>
internal sealed class WildEvening
{
    private const int StuckAfterActs = 1500, StrayActs = 40;
    private const float HappeningChance = .02f, EndChance = .25f;
    private const double StuckAfterSeconds = 20;

    private readonly Platform.Rng dice;
    private readonly WildPlayer player;
    private readonly Mode mode;
    private readonly float skipChance;
    private readonly Stopwatch standing = new();
    private RegionalLeague? career;
    private FACup? cup;
    private string place = "";
    /// <summary>
    /// The count of strays starts at its limit, so the first LeadBack acts whatever the dice say.
    /// </summary>
    private int actsInPlace, actsAstray = StrayActs;

    /// <param name="skipChance">The share of matches that are skipped as if for a video.</param>
    public WildEvening(TestHost host, Mode mode, int seed, float skipChance)
    {
        this.mode = mode;
        this.skipChance = skipChance;
        dice = new(seed);
        player = new WildPlayer(host, dice);
        // every other career is near the end of its season
        if (mode != Mode.Cup) career = mode == Mode.Club ? Careers.Club(seed % 4) : Careers.Master(seed % 4);
        if (career != null && seed % 2 == 0) PlayUntilLastWeeks(career);
        MonoHelper.AddUpdateListener(StirMatch);
    }

    public enum Mode { Cup, Club, Master }

    /// <summary>How often he came to each window, cutscene and state of a match.</summary>
    public SortedDictionary<string, int> Visits { get; } = [];

    private static ViewManager Views => ViewManager.Instance;
    private static TestSample? Game => TimelineMgr.Instance?.aiMatch is { } game && game.Alive() ? game : null;

    /// <summary>
    /// What lies on top names the place: a window before the reel, the reel before a scene, a scene
    /// before the match state. Watch takes a changed name for progress.
    /// </summary>
    private static string Place => Views.WindowCount > 0 ? Path.GetFileName(Views.CurrentWindowId)
        : Game is not { } game ? Path.GetFileNameWithoutExtension(Scenes.Active?.Path) ?? ""
        : game.highlightUI.Owner.Active ? "reel"
        : TimelineMgr.Instance!.CurrentType is var scene and not TimelineType.None ? $"scene {scene}"
        : $"match {game.CurrentState}";

    public void Act()
    {
        player.Act();
        Watch();
        if (MainView.InMatch || Focus.Blocked) return;
        // Watch has just set actsInPlace to 0 if the place is new, so the choice is made on
        // arrival and not again at each act.
        if (Views.GetCurrentWindow() is Win_Prematch { mask.ActiveSelf: false } prematch && actsInPlace == 0) ChooseWay(prematch);
        else if (Views.WindowCount == 0 && Focus.Scope == Views.Ground) LeadBack();
    }

    public void Stop()
    {
        player.LetGo();
        MonoHelper.RemoveUpdateListener(StirMatch);
    }

    private static void PlayUntilLastWeeks(RegionalLeague career)
    {
        var days = career.Calendar().Schedules;
        // Today is played before the date moves on. The loop ends ten days before the last
        // scheduled day, or sooner when NextDay returns false.
        while (career.CurrentDate < days[^1].Date.AddDays(-10))
        {
            career.PlayToday();
            if (!career.NextDay()) return;
        }
    }

    /// <summary>
    /// He counts as stuck only after more than 1500 acts and more than 20 seconds in one place; a
    /// change of place starts both anew.
    /// </summary>
    private void Watch()
    {
        if (Place is var now && now != place)
        {
            (place, actsInPlace) = (now, 0);
            Visits[place] = Visits.GetValueOrDefault(place) + 1;
            standing.Restart();
        }
        // loading takes real time, however fast he is
        else if (++actsInPlace > StuckAfterActs && standing.Elapsed.TotalSeconds > StuckAfterSeconds)
            throw new TimeoutException($"Nothing leads on from {place}; match {Game?.CurrentState}, engine {Library.Match?.Restarts.Stage}.");
    }

    /// <summary>Friendlies are not what he came for.</summary>
    private void ChooseWay(Win_Prematch prematch)
    {
        if (prematch.mgr.Type == MatchManagerType.Friendly) Views.CloseAllWindow();
        else if (dice.Value < skipChance) prematch.Get<RewardWithVideo>()!.OnVideoSucceed.Invoke();
    }

    private void LeadBack()
    {
        // One call in three leads back at once. The others only count up, and after 40 of them the
        // next call leads back in any case.
        if (dice.Range(0, 3) > 0 && actsAstray++ < StrayActs) return;
        actsAstray = 0;
        if (mode == Mode.Cup)
        {
            if (cup == null || cup.IsFinish() || !FACupManager.Instance.singleCupMode.Contains(cup))
                cup = Cups.Begin(dice.Pick([SampleCompetitions.WorldCup, SampleCompetitions.WomensCup]), dice.Range(0, 7));
            if (cup.GetNextMatch()?.CheckContinueMatch(null) != true) Win_EventEntryMenu.ContinueCup(cup);
            return;
        }
        if (career!.UserTeamId <= 0) career = mode == Mode.Club ? Careers.Club() : Careers.Master();
        if (!career.Today().CheckContinueMatch(null)) career.Controller.OpenSeasonMainView(career.Today());
    }

    private void StirMatch()
    {
        if (Game == null || TestSample.matchData!.isFinished) return;
        EngineWork.Wait();
        if (Place != $"match {AIMatchState.Runing}" || dice.Value > HappeningChance) return;
        if (EngineWork.Resting is not { Periods: { InShootout: false, InBreak: false, Over: false }, Restarts.Stage: Stage.Live or Stage.Ready } match) return;
        // A second draw: 2 in 100 updates get this far and a quarter of those end the period,
        // about 1 in 200. Other incidents also need the match to be live.
        if (dice.Value < EndChance) match.EndPeriod();
        else if (match.Live) Happen(match, dice.Range(0, 2));
    }

    private void Happen(Football.Match match, int team)
    {
        // Of six equal numbers three give a goal, and one each a yellow foul, a plain foul and an
        // injury.
        switch (dice.Range(0, 6))
        {
            case < 3: match.Goal(team, new Vector2(dice.Range(20f, 53f), dice.Range(-33f, 33f))); break;
            case 3: match.Foul(team, Happenings.YellowFoul, again: true); break;
            case 4: match.Foul(team, Happenings.PlainFoul); break;
            default: match.Injure(team); break;
        }
    }
}
