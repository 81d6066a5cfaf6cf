/*
 * Puts a watched match into the situations where a player aims or must press a button, and checks
 * that nothing visible lies over the goal or the button. Goal projects the frame of the attacked
 * goal to the screen, PlaceOf does the same for a widget, and Overlap compares the two. The
 * restarts go through ExpectFreeGoalAt, which brings the match back to normal play afterwards, so
 * that one case does not leak into the next. Windows go through ExpectFreeButton, which opens a
 * banner over whichever window is current.
 */
using EngineMessages;

namespace Game.Tests.Match.Hud;

/// <summary>Nothing that lies over a match covers what the player needs to see.</summary>
public sealed class FreeViewTests : IDisposable
{
    /// <summary>The frame belongs to the goal.</summary>
    private const float GoalLine = 55, Post = 3.66f + Frame, Bar = 2.44f + Frame, Frame = .12f, Box = 42;

    /// <summary>
    /// The goal is clipped to this rectangle, so only the part of it that can be seen has to be
    /// free.
    /// </summary>
    private static readonly RectF Picture = new(0, 0, 1280, 720);

    private readonly WatchedMatch game = new();

    private TestSample Match => game.Match;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_goal_is_free_where_one_aims(int cameraMode)
    {
        EasySave.SetInt("camera_mode", cameraMode);
        Win_Setting.OnCameraChanged.Invoke();
        EasySave.SetInt("match_radar", 1);
        Match.ShowRadar(show: true);
        // The sign of the place also chooses the goal that is checked, since Goal goes by the
        // ball: at -42 it is the one at -55.
        foreach (var place in new[] { Box, -Box })
        {
            Practice.GiveBall(game.Engine, new Vector2(place, 0));
            game.Wait(.5f);
            ExpectFreeGoal($"a ball at {place}");
        }
        ExpectFreeGoalAt(GameMode.Corner, mine: true);
        foreach (var y in new[] { -24, -12, 0, 12, 24 }) ExpectFreeGoalAt(GameMode.FreeKick, mine: true, new Vector2(33, y));
        foreach (var shootOut in new[] { false, true })
        {
            ExpectFreeGoalAt(GameMode.Penalty, mine: true, shootOut: shootOut);
            ExpectFreeGoalAt(GameMode.Penalty, mine: false, shootOut: shootOut);
        }
    }

    [Fact]
    public void Nobody_is_cut_open_where_the_picture_of_a_free_kick_begins()
    {
        Practice.Give(game.Engine, GameMode.FreeKick, mine: true, new Vector2(-15, 0));
        game.Until(static () => CameraSetting.Instance!.CurrentGameMode == GameMode.FreeKick);
        game.Wait(.5f);
        var view = CameraSetting.ControlCamera!;
        var players = Match.GetAIMatchListener<MatchPlayersUpdater>()!;
        // The two men are put on the camera's line of sight, the first at the near plane's
        // distance and the second one unit closer. They are marked before they are moved.
        foreach (var (i, man) in new[] { Match.Players[0, 3], Match.Players[0, 4] }.Index())
        {
            players.MarkSkipUpdate(man);
            man.Transform.Position = (view.Transform.Position + (view.near - i) * view.Transform.Forward).Flat();
        }
        game.Wait(.1f);
        for (var i = 3; i < 5; i++)
        {
            // Depth is measured along the view from a point one unit above the man's position.
            // With a near plane at 5, a depth of 5.5 fails and one of 5.7 passes.
            var depth = Vector3.Dot(Match.Players[0, i].Transform.Position + Vector3.UnitY - view.Transform.Position, view.Transform.Forward);
            Assert.False(MathF.Abs(depth - view.near) < .6f, $"{depth}, {view.near}");
        }
    }

    [Fact]
    public void The_main_button_of_a_window_is_free_whatever_banner_comes()
    {
        Match.btnSetting.onClick.Invoke();
        game.Until(static () => ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics));
        ExpectFreeButton();
        var pause = ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics)!;
        Action[] windows = [pause.FormationClick, pause.SettingClick, pause.QuitClick, static () => ViewManager.Instance.OpenWindow(WindowID.Win_Teaching)];
        foreach (var open in windows)
        {
            // Each window is opened over the statistics and closed again, with 30 frames to
            // settle, so that the next one starts from the same state.
            open();
            ExpectFreeButton();
            ViewManager.Instance.GetCurrentWindow()!.Close();
            game.Host.Run(30);
        }
        pause.Close();
        game.Finish();
        ExpectFreeButton();
    }

    private void ExpectFreeGoalAt(GameMode kind, bool mine, Vector2? place = null, bool shootOut = false)
    {
        Practice.Give(game.Engine, kind, mine, place);
        game.Until(() => CameraSetting.Instance!.CurrentGameMode == kind && Match.EnableInput);
        if (shootOut) ShowShootOut();
        game.Wait(.5f);
        ExpectFreeGoal($"{kind}, {(mine ? "own" : "theirs")}{(shootOut ? " in a shoot-out" : "")} {place}");
        // The kick-off and the wait for normal play are needed because free kicks and penalties
        // follow one another: otherwise the wait above could be met at once by the restart before,
        // and the old picture would be checked.
        Practice.Give(game.Engine, GameMode.KickOff, mine: true, place: null);
        game.Until(static () => CameraSetting.Instance!.CurrentGameMode == GameMode.Normal);
    }

    private void ShowShootOut()
    {
        var fixture = Match.Fixture;
        // In the lists 1 is a goal, -1 a miss and 0 a kick not yet taken, so both sides stand at
        // two, as the score says.
        Banner().ShowPenalty(fixture.homeTeam, fixture.awayTeam, [1, -1, 1, 0, 0], [1, 1, 0, 0, 0], [2, 2]);
        Match.HideSocreBoard();
    }

    private static Win_MatchEvent Banner() => ViewManager.Instance.OpenWindow<Win_MatchEvent>(WindowID.Win_MatchEvent)!;

    /// <summary>Whatever is switched on counts, also what only shows with another device.</summary>
    private void ExpectFreeGoal(string when)
    {
        var men = Match.inGamePlayers[0];
        // The proposal of a change is put up so that it is among the things checked. Its callbacks
        // offer no further proposal and ignore an accepted one.
        Match.GetAIMatchListener<IngameTacticsMgr>()!.autoSwitchTip!.Show((men[5], men[12]), static () => null, static _ => { });
        game.Wait(.3f);
        var goal = Goal();
        // a corner's taker sees it from beside
        Assert.True(goal is { Width: > 8, Height: > 8 }, $"The goal is not seen with {when}.");
        // The signs over the players are left out by name, and the banner's window is added when
        // there is one. Only active graphics are taken.
        var things = Match.uiCanvas.Children.Where(static part => part.Name != "playerSigns")
            .Concat(ViewManager.Instance.GetWindow<Win_MatchEvent>(WindowID.Win_MatchEvent) is { } banner ? [banner.Owner] : [])
            .SelectMany(static part => part.GetAll<Graphic>(inactive: false));
        var covers = things.Where(thing => IsSeen(thing) && Overlap(PlaceOf(thing), goal)).Select(static thing => thing.Owner.Path).ToList();
        Assert.True(covers.Count == 0, $"{string.Join(", ", covers)} cover the goal with {when}.");
    }

    private void ExpectFreeButton()
    {
        var window = ViewManager.Instance.GetCurrentWindow()!;
        var (home, away) = (Match.Fixture.homeTeam, Match.Fixture.awayTeam);
        Banner().ShowSwitchEvent(home, away, [(home.Players[3], home.Players[13])]);
        game.Host.Run(30);
        // The banner must not become the current window, or the button looked for below would be
        // one of its own.
        Assert.Same(window, ViewManager.Instance.GetCurrentWindow());
        // the settings have only the way back
        var main = window.Owner.GetAll<Button>(inactive: false).Where(static button => button.Usable && (button.primary || button.wayBack))
            .MaxBy(static button => button.primary)!.Owner;
        // True sorts above false, so a primary button wins and the way back is taken only where
        // there is none. The centre of its graphic stands for the whole button.
        var middle = PlaceOf(main.Get<Graphic>()!).Center;
        // This relies on the list running in drawing order: everything up to the button and its
        // own parts is skipped, and what remains is drawn above it.
        var above = window.WinParent!.GetAll<Graphic>(inactive: false)
            .SkipWhile(thing => !IsPartOf(thing.Owner, main)).SkipWhile(thing => IsPartOf(thing.Owner, main))
            .Where(thing => IsSeen(thing) && PlaceOf(thing).Contains(middle)).Select(static thing => thing.Owner.Path);
        Assert.Empty(above);
    }

    private static RectF Goal()
    {
        // The four corners of the frame, 3.78 to either side and 2.56 high, are projected, and the
        // box around them is cut to the picture. The goal line takes its sign from the ball's x,
        // so a free kick at 33 gives the goal at 55.
        var camera = CameraSetting.ControlCamera!;
        var end = MathF.CopySign(GoalLine, Attacked());
        Vector3[] frame = [new(end, 0, -Post), new(end, 0, Post), new(end, Bar, -Post), new(end, Bar, Post)];
        var seen = Array.ConvertAll(frame, camera.ToScreen);
        var (min, max) = (new Vector2(seen.Min(static p => p.X), seen.Min(static p => p.Y)), new Vector2(seen.Max(static p => p.X), seen.Max(static p => p.Y)));
        return RectF.FromCorners(Vector2.Max(min, Picture.Min), Vector2.Min(max, Picture.Max));
    }

    private static float Attacked() => PlayedMatch.Match!.Ball.Position.X;

    /// <summary>
    /// A plate counts by the stronger of its two ends times its own colour: .5 and 0 with .4 give
    /// .2, which is seen. A label counts by its text alone, whatever its colour, and kinds not
    /// listed here do not count.
    /// </summary>
    private static bool IsSeen(Graphic thing) => thing.IsOn && thing switch
    {
        CutRect plate => MathF.Max(plate.top.A, plate.bottom.A) * plate.color.A > 0,
        Image or RawImage or Icon => thing.color.A > 0,
        Label label => label.text.Length > 0,
        _ => false,
    };

    private static RectF PlaceOf(Graphic thing)
    {
        // Corners 0 and 2 lie opposite each other, and sorting them by minimum and maximum gives
        // the right box for quarter turns too.
        Span<Vector3> corners = stackalloc Vector3[4];
        thing.Owner.Rect.Corners(corners);
        var (one, other) = (corners[0].AsVector2(), corners[2].AsVector2());
        // the map may be turned
        return RectF.FromCorners(Vector2.Min(one, other), Vector2.Max(one, other));
    }

    /// <summary>
    /// Touching edges are no overlap: 0 to 10 and 10 to 20 do not cover each other.
    /// </summary>
    private static bool Overlap(RectF a, RectF b) => a.Min.X < b.Max.X && b.Min.X < a.Max.X && a.Min.Y < b.Max.Y && b.Min.Y < a.Max.Y;

    /// <summary>
    /// Climbs the parents, so a thing is part of itself, and null is part of nothing.
    /// </summary>
    private static bool IsPartOf(SceneObject? thing, SceneObject whole)
    {
        for (; thing != null; thing = thing.Parent)
            if (thing == whole) return true;
        return false;
    }
}
