using EngineMessages;

namespace Game.Tests.Match.Input;

public sealed class SteeringTests : IDisposable
{
    private const float Frame = 1 / 60f, EngineStep = .01f, Soon = .1f;

    private readonly PlayedMatch game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_free_stick_comes_to_the_finger()
    {
        var match = game.StartFriendly();
        game.Until(() => match.matchElapsedTime > 60);
        var stick = game.Host.Widget("touchInput/free").Get<DynamicJoystick>()!;
        game.Host.Hover("touchInput/free");
        Platform.Input.State.Press(0, true);
        game.Host.Run(2);
        var middle = stick.background.Position;
        Assert.Equal(0, Vector2.Distance(Platform.Input.Pointer, new(middle.X, middle.Y)), .5f);
        Assert.Equal(0, stick.Direction.Length(), .01f);
    }

    /// <summary>The engine starts a kick in the step that brings the release; that step must be on the screen soon.</summary>
    [Fact]
    public void Keys_and_stick_are_in_the_next_request_and_soon_on_the_screen()
    {
        var match = game.StartFriendly();
        var sent = match.Owner.Add<Sent>();
        match.MatchMessagesCenter.Init([.. match.MatchMessagesCenter.Listeners, sent]);
        var shown = 0;
        match.frameUpdator += f => shown = f.FrameCount;
        game.Until(() => match.matchElapsedTime > 60);
        for (var i = 0; i < 20; i++)
        {
            Change('e', i % 2 == 0, InputFunction.Sprint);
            Platform.Input.State.PadAxis(0, i % 2 == 0 ? 1 : -1);
            Step();
            Assert.Equal(i % 2 == 0 ? .5f : -.5f, sent.Horizontal, .01f);
        }

        void Change(int key, bool down, InputFunction function)
        {
            Platform.Input.State.Key(key, down);
            var before = sent.Requested;
            Step();
            Assert.Equal(function, sent.LastKey);
            Assert.InRange((before + 1 - shown) * EngineStep + Frame, 0, Soon);
            sent.LastKey = null;
        }

        void Step()
        {
            game.Host.Run(1, Frame);
            EngineWork.Wait();
        }
    }

    [Fact]
    public void The_match_waits_when_the_gamepad_that_plays_it_is_gone()
    {
        var match = game.StartFriendly();
        Platform.Input.State.Pads = ["Pad"];
        game.Until(() => match.matchElapsedTime > 60);
        game.Host.Key(Keys.PadRightShoulder, .1f);
        Platform.Input.State.Pads = [];
        game.Until(() => match.CurrentState == AIMatchState.Pause);
        Assert.True(ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics));
    }

    private sealed class Sent : MatchListener, InputListener
    {
        public int Requested { get; private set; }
        public float Horizontal { get; private set; }
        public InputFunction? LastKey { get; set; }

        public override IEnumerable<OpCode>? FocusOpcode() => null;
        public override InputListener GetInputListener() => this;

        public void HandleInput(InputData input)
        {
            Requested += input.NeedFramecount;
            foreach (var e in input.Events)
            {
                if (e.Type != InputEventType.Joyaxismotion) LastKey = e.Func;
                else if (e.Jaxis == JoystickAxis.Horizontal) Horizontal = e.Jaxisvalue;
            }
        }
    }
}
