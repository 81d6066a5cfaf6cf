using EngineMessages;

namespace Game.Tests.Match;

/// <summary>A match without engine and players: a ball that tests move, and the match camera that follows it.</summary>
internal sealed class FieldMatch : StandInMatch, IDisposable
{
    private readonly StartedGame game = new();

    public FieldMatch(int mode = 0, int distance = 500)
    {
        EasySave.SetInt("camera_mode", mode);
        EasySave.SetInt("GameViewOption", distance);
        Ball = new SceneObject("ball").Transform;
        View = new SceneObject("camera").Add<Platform.Camera>();
        View.main = true;
        Camera = View.Owner.Add<CameraSetting>();
        Camera.OnMatchCreate(this, new Peripherals());
    }

    public Platform.Camera View { get; }
    public CameraSetting Camera { get; }
    public List<(InGameCameraModel From, InGameCameraModel To)> Reported { get; } = [];

    public override Transform Ball { get; }

    public override void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy) =>
        Reported.Add((from, to));

    /// <summary>The engine prepares a restart of one side towards positive x.</summary>
    public void Prepare(GameMode mode, Vector3 ball, int team = 0)
    {
        Ball.Position = ball;
        SoccerMatchAI.OnPrepareSetPieceOver.Invoke(new PrepareSetPieceEvent { Gamemode = mode, Teamid = team, BallPosition = { ball.X, ball.Z, ball.Y } });
    }

    /// <summary>What the engine gets for a stick held like this.</summary>
    public Vector2 Stick(float x, float y)
    {
        var step = new InputData
        {
            Events =
            {
                new InputEvent { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Horizontal, Jaxisvalue = x },
                new InputEvent { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Vertical, Jaxisvalue = y },
            },
        };
        Camera.HandleInput(step);
        return new(step.Events[0].Jaxisvalue, step.Events[1].Jaxisvalue);
    }

    public void Follow(int frames = 1)
    {
        for (var i = 0; i < frames; i++) Camera.OnUpdate(this);
    }

    /// <summary>Shows a picture.</summary>
    public void Show() => game.Host.Run(1);

    public void Dispose()
    {
        Camera.OnMatchDestroy(this);
        game.Dispose();
    }
}
