/*
 * Checks the things laid over a running match: banners, the proposal of a change, the key legend,
 * the swipe hint, the kick-off button and the radar. Most tests use a watched match whose engine
 * can be put into a situation through Practice. They then wait until the camera's game mode and
 * the input have followed, because the widgets depend on both. Times matter throughout: a host run
 * of n frames at .1 lasts n tenths of a second, and several checks sit just before or just after a
 * limit. PlayOn is the common way from the kick-off into open play.
 */
using EngineMessages;
using Google.FlatBuffers;

namespace Game.Tests.Match.Hud;

public sealed class OverlayTests
{
    private static bool BannerOpen => ViewManager.Instance.IsWindowOpen(WindowID.Win_MatchEvent);

    [Fact]
    public void Banners_tell_both_teams_changes_in_turn_and_each_closes_only_itself()
    {
        using var game = new StartedGame();
        FriendlyMatchManager.Instance.CreateDefaultCup();
        var fixture = FriendlyMatchManager.Instance.GetNextMatch()!;
        var (home, away) = (fixture.homeTeam, fixture.awayTeam);
        Open().ShowStartMatchEvent(fixture);
        // Announcing the start leaves no banner open, so the ones below begin from a closed
        // window.
        Assert.False(BannerOpen);

        // The away change is passed first, yet the home one must show first. After 2.1 seconds the
        // away change has taken its place, and 2.5 seconds later the banner has closed itself.
        var rows = Open().ShowSwitchEvent(home, away, [(away.Players[2], away.Players[12]), (home.Players[3], home.Players[13])]).switchPlayer.list;
        Assert.Equal(home.Players[13].RealName, rows.GetInChildren<SubstitutionRow>()!.on.text);
        game.Host.Run(21, .1f);
        Assert.Equal(away.Players[2].RealName, rows.GetInChildren<SubstitutionRow>()!.off.text);
        game.Host.Run(25, .1f);
        Assert.False(BannerOpen);

        var card = Open().ShowPlayerEvent(home, away.id, home.Players[4], isMyTeam: true, "", FoulType.Red).playerEvent;
        Assert.Equal((true, false, false), (card.redCard.Active, card.yellowCard.Active, card.Text.Active));
        // The card's banner has had 4.1 seconds when the board is opened. The board must still
        // stand ten seconds later, so no closing left over from an earlier banner may reach it.
        game.Host.Run(41, .1f);
        var board = Open().ShowPenalty(home, away, [1, -1, 0], [1, 0, 0], [4, 3]).penalty;
        game.Host.Run(100, .1f);
        Assert.True(BannerOpen);
        // The score is the one passed in and is not counted from the kicks, of which only one is a
        // goal for the home side.
        Assert.Equal("4  -  3", board.score.text);
        var marks = board.home.kicks.GetAll<ShootOutKick>().Select(static kick => (kick.goal.Active, kick.miss.Active));
        Assert.Equal([(true, false), (false, true), (false, false)], marks);

        static Win_MatchEvent Open() => ViewManager.Instance.OpenWindow<Win_MatchEvent>(WindowID.Win_MatchEvent)!;
    }

    [Fact]
    public void A_proposal_is_taken_once_and_the_next_gets_its_own_ten_seconds()
    {
        using var game = new WatchedMatch();
        var tip = game.Match.GetAIMatchListener<IngameTacticsMgr>()!.autoSwitchTip!;
        var men = game.Match.inGamePlayers[0];
        // The tip asks this queue for what comes after the current proposal: first one more
        // change, then null, which ends it.
        var waiting = new Queue<(InGamePlayer, InGamePlayer)?>([(men[6], men[13]), null]);
        List<InGamePlayer> taken = [];
        tip.Show((men[5], men[12]), waiting.Dequeue, change => taken.Add(change.Entering));
        // Six seconds of the first proposal are used up before it is accepted. The second is still
        // there after 9.5 seconds of its own and gone after 10.5, so it did not inherit the four
        // that were left.
        game.Host.Run(60, .1f);
        game.Host.Key(Keys.Enter);
        game.Host.Run(95, .1f);
        Assert.Equal((true, men[13].clubPlayer.RealName), (tip.Working, tip.In.name.text));
        game.Host.Run(10, .1f);
        Assert.False(tip.Working);
        // Only the first change was accepted; the second ran out and must not be reported.
        Assert.Equal([men[12]], taken);
    }

    [Theory]
    [InlineData(9.8f, true)]
    [InlineData(10.1f, false)]
    public void A_proposal_that_a_scene_hides_comes_back_with_all_its_time_unless_it_was_over(float seen, bool comesBack)
    {
        using var game = new WatchedMatch();
        var tip = game.Match.GetAIMatchListener<IngameTacticsMgr>()!.autoSwitchTip!;
        var men = game.Match.inGamePlayers[0];
        tip.Show((men[5], men[12]), static () => null, static _ => { });
        // At 9.8 seconds the proposal is hidden with .2 left, yet it must still stand nine seconds
        // after its return, so its time starts anew. At 10.1 it was already over and must stay
        // away.
        game.Wait(seen);
        game.Match.ShowUI(false);
        game.Wait(1);
        game.Match.ShowUI(true);
        Assert.Equal(comesBack, tip.Working);
        game.Wait(9);
        Assert.Equal(comesBack, tip.Working);
    }

    [Fact]
    public void The_keys_make_way_for_an_opponent_behind_them()
    {
        using var game = new WatchedMatch();
        PlayOn(game);
        var rows = game.Host.Widget("legend/rows");
        var corners = new Vector3[4];
        rows.Rect.Corners(corners);
        var middle = Vector3.Lerp(corners[0], corners[2], .5f);
        // Full strength is awaited first, because a legend still fading in would also be below .5
        // and end the next wait too early.
        game.Until(() => rows.Get<CanvasGroup>()!.alpha == 1);
        game.Until(() =>
        {
            var sight = CameraSetting.ControlCamera!.ToRay(new Vector2(middle.X, middle.Y));
            // The ray meets the ground where its height is zero: from a height of 10 with a fall
            // of .5 per unit that is 20 units along.
            var place = sight.At(-sight.Origin.Y / sight.Direction.Y);
            // The man is put back at every poll, so that he stays behind the keys even when the
            // camera moves.
            game.Engine.Sides[1].Men[8].Put(new Vector2(place.X, place.Z), 0);
            return rows.Get<CanvasGroup>()!.alpha < .5f;
        }, seconds: 2);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void The_keys_of_a_corner_are_clear_wherever_one_aims_and_hide_neither_the_ball_nor_its_taker(int side)
    {
        using var game = new WatchedMatch();
        // Only the sign of the place tells the two corners apart.
        Practice.Give(game.Engine, GameMode.Corner, mine: true, new Vector2(0, side));
        game.Until(() => CameraSetting.Instance!.CurrentGameMode == GameMode.Corner && game.Match.EnableInput);
        game.Wait(.6f);
        var rows = game.Host.Widget("legend/rows");
        foreach (var way in new[] { Keys.Left, Keys.Right })
        {
            Platform.Input.State.Key(way, true);
            // The key is held for 1.5 seconds and the legend is checked every tenth, so the whole
            // turn of the view is covered and not just its end.
            for (var i = 0; i < 15; i++)
            {
                game.Wait(.1f);
                Assert.Equal(1, rows.Get<CanvasGroup>()!.alpha);
                foreach (var thing in new[] { game.Match.Ball.Position, game.Match.GetAIMatchListener<UIPlayerInfo>()!.selected.Transform.Position })
                {
                    var seen = CameraSetting.ControlCamera!.ToScreen(thing);
                    // Single rows are tested, not the box around them, so the ball may show
                    // between or beside them.
                    Assert.DoesNotContain(rows.Children, row => row.Active && row.Rect.Contains(new Vector2(seen.X, seen.Y)));
                }
            }
            // The key has to be let go, or both directions would be held in the second pass.
            Platform.Input.State.Key(way, false);
        }
    }

    [Fact]
    public void A_banner_cuts_neither_the_keys_nor_the_radar()
    {
        using var game = new WatchedMatch();
        game.Match.ShowRadar(show: true);
        var (home, away) = (game.Match.Fixture.homeTeam, game.Match.Fixture.awayTeam);
        // The legend must stay at a kick-off and give way in open play, while the radar gives way
        // in both cases.
        foreach (var (kickOff, keys) in new[] { (true, 1), (false, 0) })
        {
            if (kickOff) Practice.Give(game.Engine, GameMode.KickOff, mine: true, place: null);
            else PlayOn(game);
            // Both must be fully there before the banner comes, so that a zero afterwards is its
            // doing.
            game.Until(() => game.Match.EnableInput && Alpha("legend/rows") == 1 && Alpha("radar") == 1);
            ViewManager.Instance.OpenWindow<Win_MatchEvent>(WindowID.Win_MatchEvent)!.ShowSwitchEvent(home, away, [(home.Players[3], home.Players[13])]);
            game.Wait(1);
            Assert.Equal((keys, 0), (Alpha("legend/rows"), Alpha("radar")));
            // The banner has to close by itself and both must begin to return within five seconds.
            game.Until(() => !BannerOpen && Alpha("legend/rows") > 0 && Alpha("radar") > 0, seconds: 5);
        }

        // A widget without a canvas group reads as 0, so waits for it to appear run on instead of
        // throwing.
        float Alpha(string widget) => game.Host.Widget(widget).Get<CanvasGroup>()?.alpha ?? 0;
    }

    [Fact]
    public void A_button_names_its_key_only_to_a_user_of_keys()
    {
        using var game = new WatchedMatch();
        var tip = game.Match.GetAIMatchListener<IngameTacticsMgr>()!.autoSwitchTip!;
        var men = game.Match.inGamePlayers[0];
        tip.Show((men[5], men[12]), static () => null, static _ => { });
        var name = tip.btn.Owner.GetInChildren<DeviceKey>()!;
        // The pair tells whether the keyboard's key and the pad's button are drawn. A click must
        // leave neither.
        foreach (var (use, seen) in new (Action, (bool, bool))[]
        {
            (() => game.Host.Key('q'), (true, false)),
            (() => game.Host.Key(Keys.PadSouth), (false, true)),
            (() => game.Host.Click("touchInput/free"), (false, false)),
        })
        {
            use();
            game.Host.Run(2);
            Assert.Equal(seen, (name.key.Active, name.button.Active));
        }
    }

    [Fact]
    public void Only_a_user_with_the_pointer_is_shown_the_swipe_at_first_until_he_does_it_and_then_once()
    {
        using var game = new WatchedMatch();
        var hint = game.Host.Widget("aids").GetAll<TutorialHint>()[0];
        // The tuple is evaluated from left to right, so the corner is taken before the counter is
        // read. No pointer has been used yet, so the hint stays off and is not counted as shown.
        Assert.Equal((false, 0), (TakeCorner(), EasySave.GetInt("tutorialCORNER")));
        // In the first pass the hint is still there after three seconds. The press and release
        // made in that pass come before the second one, where it appears again but is gone after
        // the same time.
        foreach (var staysOn in new[] { true, false })
        {
            Practice.Give(game.Engine, GameMode.KickOff, mine: true, place: null);
            game.Until(static () => CameraSetting.Instance!.CurrentGameMode == GameMode.Normal);
            // The click makes the pointer the device in use, which the hint depends on.
            game.Host.Click("touchInput/free");
            Assert.True(TakeCorner());
            game.Wait(3);
            Assert.Equal((staysOn, staysOn), (hint.IsOn, hint.hint2D.Owner.ActiveSelf));
            if (staysOn) ExpectHandOnLineAndOnlyInPlay();
        }

        void ExpectHandOnLineAndOnlyInPlay()
        {
            var line = game.Host.Widget("gestures").Get<SlideInput>()!.tutorial;
            // The line is sampled at a thousand points from 0 to .999, and the nearest one must
            // lie within .3 of the hand's joint.
            var apart = Enumerable.Range(0, 1000).Min(i => Vector3.Distance(line.At(i / 1000f), hint.hint_joint.Position));
            Assert.InRange(apart, 0, .3f);
            game.Match.Pause();
            game.Host.Run(3);
            Assert.False(hint.hint2D.Owner.Active);
            game.Match.Resume();
            game.Host.Run(10);
            Assert.True(hint.hint2D.Owner.Active);
            // it is not in the way of his own swipe, and comes back after a mere touch of the ball
            Platform.Input.State.Move(0, game.Host.Widget("gestures").Get<SlideInput>()!.BallOnScreen);
            // A press on the ball hides the hint and the release brings it back.
            foreach (var touches in new[] { true, false })
            {
                Platform.Input.State.Press(0, touches);
                game.Wait(.5f);
                Assert.Equal(!touches, hint.IsOn);
            }
        }

        bool TakeCorner()
        {
            Practice.Give(game.Engine, GameMode.Corner, mine: true, place: null);
            // The mode alone is not enough, as the corner is only ready for the user once input is
            // enabled.
            game.Until(() => CameraSetting.Instance!.CurrentGameMode == GameMode.Corner && game.Match.EnableInput);
            game.Wait(.3f);
            return hint.IsOn;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_mouse_is_told_which_button_kicks_off_while_the_match_waits_for_it(bool mine)
    {
        using var game = new WatchedMatch();
        Practice.Give(game.Engine, GameMode.KickOff, mine, place: null);
        // The engine has to be waiting for the kick before the button is looked for. With the
        // other side's kick-off it must be hidden from the start.
        game.Until(() => game.Engine.Restarts.Stage == Football.Stage.Ready);
        game.Wait(.2f);
        Assert.Equal(mine, game.Host.Widget("touchInput/kickOff").ActiveSelf);
        // This click is what kicks off when the kick is the user's own, and the button has to
        // vanish with it.
        game.Host.Click("touchInput/pass");
        game.Wait(3);
        Assert.False(game.Host.Widget("touchInput/kickOff").ActiveSelf);
    }

    [Fact]
    public void The_radar_has_no_dot_for_a_man_who_is_off_and_developers_see_the_offside_line()
    {
        using var game = new WatchedMatch();
        game.Match.ShowRadar(show: true);
        game.Match.Owner.Add<DebugOffsideLine>();
        // One of 22 men goes off, which leaves 21 dots and the ball's.
        game.Match.RequestPlayerOff(4);
        game.Wait(1);
        // and one for the ball
        Assert.Equal(21 + 1, game.Host.Widget("radar").Children.Count(static o => o.Active && o.Name.StartsWith("dot", StringComparison.Ordinal)));
        var radar = game.Match.Owner.GetInChildren<DrawMatchRadar>()!;
        for (var team = 0; team < 2; team++)
        {
            var place = radar.TransferPostion(game.Match.Players[team, 0]);
            // Should several dots share the place, the last child is taken.
            var keeper = radar.Owner.Children.Last(dot => dot.Active && dot.Rect.AnchoredPosition == place);
            Assert.Equal(KitColour.Of(game.Match.Fixture, away: team == 1), keeper.Get<CutRect>()!.top);
        }
        // the map lies as the picture shows the pitch
        var (men, view) = (game.Match.Players.Cast<PlayerBoneHolder>(), Platform.Camera.Main!);
        var places = men.Select(man => (Dot: radar.TransferPostion(man), Seen: view.ToScreen(man.Transform.Position)));
        // The man with the leftmost dot must also stand further left in the picture than the one
        // with the rightmost dot. The next line asks the same of the height, so a mirrored map
        // fails.
        Assert.True(places.MinBy(static man => man.Dot.X).Seen.X < places.MaxBy(static man => man.Dot.X).Seen.X);
        Assert.True(places.MinBy(static man => man.Dot.Y).Seen.Y < places.MaxBy(static man => man.Dot.Y).Seen.Y);
        // for who looks along the pitch, one goal lies above the other
        EasySave.SetInt("camera_mode", 1);
        Win_Setting.OnCameraChanged.Invoke();
        // The map has made about a quarter turn, so its right side now points up.
        Assert.True(radar.Transform.Right.Y > .9f);

        // A FlatBuffers table cannot be started while another is being built, so the strings, the
        // pair and the vector have to be finished before StartFrameDetail.
        var builder = new FlatBufferBuilder(256);
        var entry = EngineMessages.KeyValuePair.CreateKeyValuePair(builder, builder.CreateString("offside_line_0"), builder.CreateString("12.5"));
        var debugs = FrameDetail.CreateDebugsVector(builder, [entry]);
        FrameDetail.StartFrameDetail(builder);
        FrameDetail.AddDebugs(builder, debugs);
        builder.Finish(FrameDetail.EndFrameDetail(builder).Value);
        game.Match.UpdateFrame(FrameDetail.GetRootAsFrameDetail(builder.DataBuffer));
        // The text 12.5 becomes the line's x, just above the ground at .1.
        Assert.Equal(new Vector3(12.5f, .1f, 0), game.Host.Widget("debugOffsideLine").Transform.Position);
    }

    [Theory]
    [InlineData("#104C2E", true)]
    [InlineData("#124E22", true)]
    [InlineData("#12224E", false)]
    [InlineData("#18181C", false)]
    [InlineData("#F6F6F6", false)]
    public void On_the_radar_only_shirts_as_dark_green_as_its_ground_are_shown_in_a_brighter_shade(string shirt, bool brighter)
    {
        var worn = Styles.ParseColor(shirt);
        var shown = DrawMatchRadar.ClearOfGround(worn);
        // A green of 4C, 76 of 255, has to rise above 106 to count as brighter.
        Assert.Equal(brighter, shown.G > worn.G * 1.4f);
        // Red and green must grow by the same factor, so that the shirt keeps its hue.
        Assert.Equal(worn.R / worn.G, shown.R / shown.G, .001f);
    }

    /// <summary>The user kicks off, and has the ball in the middle.</summary>
    private static void PlayOn(WatchedMatch game)
    {
        // S takes the kick-off. The ball is handed over only once the engine is live, so that the
        // restart is over by then.
        game.Host.Key('s', .1f);
        game.Until(() => game.Engine.Live);
        Practice.GiveBall(game.Engine, Vector2.Zero);
        game.Wait(.2f);
    }
}
