using Platform.Desktop;

namespace Playthrough;

/// <summary>The real game from its start, with a fast clock; only pictures that are kept are drawn.</summary>
internal sealed class Evening : IDisposable
{
    private const float Frame = .1f, LongestHalf = 400;

    private static readonly string Folder = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../playthrough"));

    private readonly DesktopTest host = DesktopTest.On(static window => new ListeningHost(window));
    private int pictures;

    public Evening()
    {
        if (Directory.Exists(Folder)) Directory.Delete(Folder, true);
        (Device.Language, Device.Region) = ("en-GB", "ES");
        GameStart.Begin();
        Until(static () => InMenu);
    }

    public static bool InMenu =>
        Halvorine.GameReady && Scenes.Active!.Path.EndsWith("Lobby.scene", StringComparison.Ordinal) && ViewManager.Instance.WindowCount == 0;

    public static TestSample? Match =>
        Scenes.Loaded.SelectMany(static scene => scene.Roots).Select(static root => root.Get<TestSample>()).FirstOrDefault(static match => match.Alive());

    /// <summary>The statistics with the button that leads on, between two halves and at the end.</summary>
    public static bool AtBreak => ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics) is { btnHome.Owner.Active: true };

    /// <summary>What the game has asked of the web.</summary>
    public IReadOnlyList<string> Requests => host.Requests;

    public void Dispose()
    {
        // shows where a failed run stood
        host.Shot(Path.Combine(Folder, "last.png"));
        host.Dispose();
    }

    public Hand With(Hand.Device device, Controls controls) => new(host, device) { Controls = controls };

    /// <summary>Waits until the answer is true. The engine and the painting need real time, however fast the clock runs.</summary>
    public void Until(Func<bool> answer) => host.Until(() =>
    {
        Thread.Sleep(5);
        ScriptedPlayer.SkipScene();
        return answer();
    }, LongestHalf, Frame);

    public void AwaitPlay() => Until(static () =>
        Match is { CurrentState: AIMatchState.Runing, EnableInput: true }
        && ViewManager.Instance.MatchWidthRoot.GetInChildren<Win_Loading>() == null);

    /// <summary>Plays with the hand's device until the answer is true.</summary>
    public void Play(Hand hand, Incidents incidents, Func<bool> done)
    {
        var match = Match!;
        var player = new ScriptedPlayer(match, hand.OnPad) { Controls = hand.Controls };
        host.Until(() =>
        {
            EngineWork.Wait(match);
            if (done()) return true;
            incidents.Step();
            player.Step();
            return false;
        }, LongestHalf, Frame);
        player.LetGo();
    }

    /// <summary>Draws with the mouse from the ball up the picture.</summary>
    public void Swipe()
    {
        var ball = CameraSetting.ControlCamera!.ToScreen(Match!.Ball.Position);
        for (var step = 0; step <= 10; step++)
        {
            Input.State.Move(0, new Vector2(ball.X, ball.Y + step * 25));
            if (step is 0 or 10) Input.State.Press(0, step == 0);
            host.Run(2);
        }
    }

    /// <summary>Keeps a picture for people to look at.</summary>
    public void Keep(string name)
    {
        host.Run(60);
        host.Shot(Path.Combine(Folder, $"{++pictures:00}-{name}.png"));
    }
}
