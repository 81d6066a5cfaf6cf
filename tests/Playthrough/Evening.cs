using Game.Tests.Match.Control;
using Game.Tests.Match.Input;
using Game.Tests.Ui;
using Platform.Desktop;

namespace Playthrough;

/// <summary>The real game from its start, with a fast clock; only pictures that are kept are drawn.</summary>
public sealed class Evening : IDisposable
{
    private const float Frame = .1f, LongestHalf = 400;

    private static readonly string Folder = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../playthrough"));

    private readonly DesktopTest host = DesktopTest.Pictures();
    private int pictures;

    public Evening()
    {
        if (Directory.Exists(Folder)) Directory.Delete(Folder, true);
        (Device.Language, Device.Region) = ("en-GB", "ES");
        GameStart.Begin();
        Until(static () => InMenu);
    }

    public static bool InMenu => Halvorine.GameReady && Scenes.Active!.Path.EndsWith("Lobby.scene", StringComparison.Ordinal) && ViewManager.Instance.WindowCount == 0;

    public static TestSample? Match => Scenes.Loaded.SelectMany(static scene => scene.Roots).Select(static root => root.Get<TestSample>()).FirstOrDefault(static match => match.Alive());

    /// <summary>The statistics with the button that leads on, between two halves and at the end.</summary>
    public static bool AtBreak => ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics) is { btnHome.Owner.Active: true };

    public void Dispose()
    {
        // shows where a failed run stood
        host.Shot(Path.Combine(Folder, "last.png"));
        host.Dispose();
    }

    public Hand With(Hand.Device device) => new(host, device);

    /// <summary>Goes on until the answer is true; fails after so many seconds of the game's time.</summary>
    public void Until(Func<bool> answer, float seconds = 60) => host.Until(answer, seconds, Frame);

    /// <summary>Plays with the keyboard to the next break.</summary>
    public void PlayHalf(string picture)
    {
        var match = Match!;
        var player = new ScriptedPlayer(match, pad: false);
        Until(() =>
        {
            // the engine and the painting need real time, however fast the clock runs
            Thread.Sleep(5);
            return match.CurrentState == AIMatchState.Runing && match.EnableInput;
        }, LongestHalf);
        var middle = Clock.Now + 30;
        Play(() => Clock.Now > middle);
        Keep(picture);
        Play(static () => AtBreak);
        player.LetGo();

        void Play(Func<bool> done) => Until(() =>
        {
            EngineWork.Wait(match);
            player.Step();
            return done();
        }, LongestHalf);
    }

    /// <summary>Keeps a picture for people to look at.</summary>
    public void Keep(string name)
    {
        host.Run(20);
        host.Shot(Path.Combine(Folder, $"{++pictures:00}-{name}.png"));
    }
}
