namespace Game.Tests.Ui;

/// <summary>Every row that the settings show in a pause, tried on the match behind them.</summary>
public sealed class MatchSettingsTests : IDisposable
{
    private readonly PlayedMatch game = new();

    private static Camera View => CameraSetting.ControlCamera!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_is_chosen_in_a_pause_holds_when_play_goes_on()
    {
        var host = game.Host;
        var match = game.StartFriendly();
        game.Until(() => match.EnableInput && DeviceWatch.Playing);
        var radar = match.Owner.GetAll<DrawMatchRadar>().Single().Owner;
        Assert.False(radar.Active);
        OpenSettings(match);

        var near = ViewAt(0);
        var far = ViewAt(1);
        Assert.Equal((20, 30), (near.Angle, far.Angle));
        Assert.True(far.Height > near.Height + 3);
        Assert.True(LooksAlongThePitch < .5f);
        host.Click("CameraModeOption/more");
        host.Click("radar/on");
        host.Click("SubstitutionOption/more");

        host.Click("tabs/display");
        host.Click("music/off");
        Assert.False(SoundEffect.Instance.IsSoundPlaying(SoundID.bgm));
        host.Click("music/on");
        Assert.True(SoundEffect.Instance.IsSoundPlaying(SoundID.bgm));
        host.Click("sound/off");
        host.Click("framerateOption/less");
        host.Click("resolution/less");

        host.Click("tabs/controls");
        host.Click("joystickType/more");
        host.Click("keyBinding/value");
        host.Run(30);
        host.Click(((Win_ControllerConfig)ViewManager.Instance.GetCurrentWindow()!).Shot.Owner);
        host.Run(5);
        host.Key('k');
        LeaveWindows();

        game.Until(() => match.CurrentState == AIMatchState.Runing);
        host.Run(30);
        Assert.True(LooksAlongThePitch > .9f);
        Assert.True(radar.Active);
        Assert.Equal(1, Win_Setting.GetSubstitutionOption());
        Assert.Null(SoundEffect.Instance.Play(SoundID.sfx_shoot));
        Assert.Equal((30, .9f), (Clock.TargetRate, QualitySettings.RenderScale));
        Assert.IsType<FixedJoystick>(match.touchInput.joysticks.Single(static stick => stick.Owner.ActiveSelf));
        Assert.Equal(EngineMessages.InputFunction.Shot, match.keyboardInput.keyInputs.Single(static key => key.code == 'k').off);
    }

    /// <summary>1 when the camera faces a goal, 0 when it faces a touch line.</summary>
    private static float LooksAlongThePitch =>
        MathF.Abs(Vector3.Normalize(Vector3.Transform(Vector3.UnitZ, View.Transform.Rotation) with { Y = 0 }).X);

    private void OpenSettings(TestSample match)
    {
        match.btnSetting.onClick.Invoke();
        game.Until(static () => ViewManager.Instance.CurrentWindowId == WindowID.Win_Statistics);
        game.Host.Run(30);
        game.Host.Click("Win_Statistics/btnSetting");
        game.Host.Run(30);
    }

    /// <summary>Metres and degrees of the camera with the slider of its distance at this place.</summary>
    private (float Height, float Angle) ViewAt(float slider)
    {
        ViewManager.Instance.GetWindow<Win_Setting>(WindowID.Win_Setting)!.distance.value = slider;
        game.Host.Run(1);
        return (View.Transform.Position.Y, MathF.Round(View.fov));
    }

    private void LeaveWindows()
    {
        for (var left = ViewManager.Instance.WindowCount; left > 0; left--)
        {
            game.Host.Run(30);
            game.Host.Key(Keys.Escape);
        }
        Assert.Equal(0, ViewManager.Instance.WindowCount);
    }
}
