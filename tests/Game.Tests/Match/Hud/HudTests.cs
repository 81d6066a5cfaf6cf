/*
 * Checks what the display over a match tells the user: the sign and pointer of the controlled man,
 * the key legend, the device in use and the mark where a high ball lands. Most tests start a
 * friendly and step the host until the match reaches the wanted state, then press keys or pads
 * through the simulated input and read the widgets. Checks that must hold over many frames collect
 * their results in a callback or a polled condition and are asserted at the end. Frames have to
 * run between an input and a check, because the widgets react as the host steps.
 */
namespace Game.Tests.Match.Hud;

public sealed class HudTests : IDisposable
{
    private readonly PlayedMatch game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_controlled_man_is_named_in_the_picture_and_pointed_to_when_he_is_beyond_it()
    {
        var match = game.StartFriendly();
        var signs = match.GetAIMatchListener<UIPlayerInfo>()!;
        var (picture, beyond) = (new RectF(0, 0, 1280, 720), 0);
        var right = new List<bool>();
        match.playerUpdators += _ =>
        {
            // Frames without a controlled man or a visible name are left out of the count.
            if (signs.controlledPlayer is not { } man || !signs.PlayerName.Active) return;
            right.Add(picture.Contains(Flat(signs.PlayerName.Transform.Position)));
            var seen = Platform.Camera.Main!.ToScreen(man.Transform.Position);
            // The margin reaches from -100 to 1380 across and from -200 to 820 in height, so a man
            // near the edge does not yet need a pointer. A depth below 1 is passed over too, as a
            // point beside or behind the camera has no useful place on the screen.
            var inSight = seen.Z < 1 || new RectF(-100, -200, 1480, 1020).Contains(Flat(seen));
            if (inSight || CameraSetting.Instance!.CurrentGameMode != EngineMessages.GameMode.Normal) return;
            beyond++;
            var pointer = signs.edgePointer.Transform;
            var way = Vector2.Normalize(Flat(seen) - Flat(pointer.Position));
            // The arrow points against its own up direction. A product above .7 allows it about 45
            // degrees off the way to the man.
            right.Add(signs.edgePointer.Active && Vector2.Dot(way, -Flat(pointer.Up)) > .7f);
        };
        game.Until(() => match.EnableInput && match.matchElapsedTime > 0);
        // the camera stays with the ball while the user's men run away from it
        game.Until(() =>
        {
            PlayedMatch.Continue();
            // through a long lens he is soon out of sight
            if (CameraSetting.Instance!.CurrentGameMode == EngineMessages.GameMode.Normal) CameraSetting.ControlCamera!.fov = 10;
            // The stick is held one way for six of every twelve on the clock and the other way for
            // the rest.
            Platform.Input.State.PadAxis(0, Clock.Now % 12 < 6 ? 1 : -1);
            return beyond > 10;
        });
        // The list cannot be empty here, since the wait ends only after more than ten frames with
        // the man out of sight.
        Assert.DoesNotContain(false, right);
    }

    [Fact]
    public void The_name_stands_over_its_man_as_soon_as_the_camera_has_jumped()
    {
        var match = game.StartFriendly();
        var signs = match.GetAIMatchListener<UIPlayerInfo>()!;
        var (camera, jumps, apart) = (CameraSetting.ControlCamera!, 0, 0f);
        game.Until(() => match.EnableInput && match.matchElapsedTime > 0);
        game.Until(() =>
        {
            PlayedMatch.Continue();
            if (!match.EnableInput || CameraSetting.Instance!.CurrentGameMode != EngineMessages.GameMode.Normal) return false;
            // as after the replay of a goal, when the ball is back at the centre
            CameraSetting.Instance.OnReplayEnd();
            // The camera is thrown 60 aside and only one frame runs, so a sign that glides to its
            // place would still be far off.
            camera.Transform.Position += new Vector3(60, 0, 0);
            game.Host.Run(1);
            if (signs.controlledPlayer is not { } man || !signs.PlayerName.Active) return false;
            var above = camera.ToScreen(man.Transform.Position with { Y = 2.3f });
            // Only men between 200 and 1080 across and 200 and 520 in height are measured. Nearer
            // the edge the sign may be held inside the picture and stand apart from its man for
            // that reason.
            if (!new RectF(200, 200, 880, 320).Contains(Flat(above))) return false;
            apart = MathF.Max(apart, Vector2.Distance(Flat(above), Flat(signs.PlayerName.Transform.Position)));
            // The largest distance of 21 measured jumps is kept.
            return ++jumps > 20;
        });
        Assert.InRange(apart, 0, 50);
    }

    [Fact]
    public void Buttons_meant_for_the_ball_do_not_dismiss_the_statistics_of_a_break()
    {
        EasySave.SetInt("match_duration", 0);
        game.StartFriendly();
        Platform.Input.State.Pads = ["pad"];
        game.Until(static () => ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics), 200);
        // The statistics have been open for only 15 frames, so both presses must be ignored. After
        // 60 more frames the same button leads on to the formation.
        game.Host.Run(15);
        game.Host.Key(Keys.PadSouth);
        game.Host.Key(Keys.PadEast);
        Assert.Equal(WindowID.Win_Statistics, ViewManager.Instance.CurrentWindowId);
        var title = ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics)!.title;
        Assert.Equal(StringLoader.Instance.GetString("halftime"), title.text);
        game.Host.Run(60);
        game.Host.Key(Keys.PadSouth);
        Assert.Equal(WindowID.Win_Formation, ViewManager.Instance.CurrentWindowId);
    }

    [Fact]
    public void The_button_that_presses_widgets_can_be_bound_during_a_match()
    {
        var match = game.StartFriendly();
        game.Until(() => match.EnableInput && DeviceWatch.Playing);
        var window = ViewManager.Instance.OpenWindow<Win_ControllerConfig>("UI/Windows/Win_ControllerConfig")!;
        game.Host.Run(30);
        game.Host.Click(window.Shortpass.Owner);
        game.Host.Run(5);
        game.Host.Key(Keys.PadSouth);
        game.Host.Run(5);
        window.CloseWindow();
        game.Host.Run(30);
        // Single also fails when no entry or more than one holds this button, so a binding that
        // adds a second entry is caught.
        Assert.Equal(EngineMessages.InputFunction.Shortpass, match.keyboardInput.keyInputs.Single(static key => key.code == Keys.PadSouth).off);
    }

    [Fact]
    public void The_key_for_which_a_kick_off_waits_is_told()
    {
        var match = game.StartFriendly();
        game.Until(() => match.EnableInput && game.Host.Widget("legend").Get<CanvasGroup>()!.alpha == 1);
        Assert.Equal(("S", StringLoader.Instance.GetString("kick_off")), (game.Host.TextOf("legend/rows/1/key"), game.Host.TextOf("legend/rows/1/what")));
        // The same row is read before and after: once the kick-off is taken, S is explained as the
        // pass.
        game.Host.Key('s', .1f);
        game.Until(() => game.Host.TextOf("legend/rows/1/what") == StringLoader.Instance.GetString("pass"));
    }

    [Fact]
    public void The_stick_on_the_screen_stays_while_the_other_hand_kicks_with_keys()
    {
        var match = game.StartFriendly();
        game.Until(() => match.EnableInput && DeviceWatch.Playing);
        var devices = match.Owner.GetInChildren<DeviceWatch>()!;
        Platform.Input.State.Move(0, new Vector2(150, 150));
        game.Host.Run(1);
        // While the pointer is held down a key must not take over as the device. After the release
        // the same key does.
        Platform.Input.State.Press(0, true);
        game.Host.Run(2);
        game.Host.Key('s', .1f);
        Assert.Equal(InputDevice.Pointer, devices.Device);
        Platform.Input.State.Press(0, false);
        game.Host.Run(2);
        game.Host.Key('s', .1f);
        Assert.Equal(InputDevice.Keyboard, devices.Device);
    }

    [Theory]
    [InlineData(9, 1)]
    [InlineData(-6, 0)]
    public void The_place_where_a_high_ball_lands_is_shown_until_a_touch_sends_it_elsewhere(float speedAfterTouch, float size)
    {
        var mark = new SceneObject("mark").Add<LandingMark>();
        mark.Ball = new SceneObject("ball").Transform;
        mark.Transform.Position = new(20, .1f, 0);
        // The ball covers 9 in the first 60 frames. In the other 40 it either goes on by 6 to 15,
        // towards the mark at 20, and the mark stays, or turns back by 4 to 5, and the mark goes.
        for (var frame = 0; frame < 100; frame++)
        {
            // it was kicked at 0, and somebody jumps for it at 9
            mark.Ball.Position += new Vector3(frame < 60 ? 9 : speedAfterTouch, 0, 0) / 60;
            // The height is held at 3, so the ball does not come down and the mark can only vanish
            // because of its direction.
            mark.Ball.Position = mark.Ball.Position with { Y = 3 };
            game.Host.Run(1);
        }
        Assert.Equal(size, mark.Transform.LocalScale.X);
    }

    [Theory]
    [InlineData(OpCode.ScLastTouchPlayer)]
    [InlineData(OpCode.ScCommCatch)]
    public void The_place_where_a_ball_lands_is_not_shown_once_somebody_has_it(OpCode touch)
    {
        var match = game.StartFriendly();
        var mark = match.GetAIMatchListener<UIPlayerInfo>()!.ballTouchGroundFlag;
        // The landing place is sent as the engine would send it, and the mark has to be at full
        // size first, or its absence later would prove nothing.
        match.MatchMessagesCenter.HandleMessage(OpCode.ScBallTouchGround, new EngineMessages.FloatValues { Values = { 20, 0, 5 } }, match);
        game.Host.Run(2);
        Assert.Equal(1, mark.Transform.LocalScale.X);
        match.MatchMessagesCenter.HandleMessage(touch, null, match);
        game.Host.Run(20);
        Assert.Equal(0, mark.Transform.LocalScale.X);
    }

    /// <summary>
    /// Drops the depth that a projected point carries as Z.
    /// </summary>
    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
