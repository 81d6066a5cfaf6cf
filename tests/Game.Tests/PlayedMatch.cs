using Support.Competitions;

namespace Game.Tests;

/// <summary>The whole game without a window, from its start to a match and back.</summary>
public sealed class PlayedMatch : IDisposable
{
    private const float Frame = .1f;

    public PlayedMatch()
    {
        try
        {
            GameStart.Begin();
            Until(static () => InLobby);
        }
        catch
        {
            // nobody disposes of what was never made, and the next test would meet this one's engine and hooks
            Dispose();
            throw;
        }
        EasySave.SetInt("match_duration", 1);
        // he knows the keys
        Lessons.Skip();
    }

    public TestHost Host { get; } = TestHost.Headless();

    /// <summary>Else he skips them.</summary>
    public bool WatchesScenes { get; set; }

    public static TestSample? Match => Running.Match;

    public static bool InLobby =>
        Halvorine.GameReady && Scenes.Active!.Path.EndsWith("Lobby.scene", StringComparison.Ordinal) && ViewManager.Instance.WindowCount == 0;

    public void Dispose()
    {
        CommonConfig.AIKeyboard = false;
        Loop.Reset();
        SaveWriter.Finish(TimeSpan.FromMinutes(2));
        Host.Dispose();
    }

    /// <summary>Switches from the lobby to the stadium; the match begins with the next frames.</summary>
    public TestSample StartFriendly(bool weakOpponent = false)
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        if (weakOpponent) FriendlyMatchManager.Instance.ChangeTeams(Friendlies.WeakestNation, isHome: false);
        return Start();
    }

    public TestSample StartFriendly(int home, int away)
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        FriendlyMatchManager.Instance.ChangeTeams(home, isHome: true);
        FriendlyMatchManager.Instance.ChangeTeams(away, isHome: false);
        return Start();
    }

    /// <summary>As if the engine had said it.</summary>
    public static void Send(OpCode code, Google.Protobuf.IMessage message) => SoccerMatchAI.ReadMessage((ushort)code, Schema.Records.Write(message));

    /// <summary>Runs frames of a tenth of a second until the answer is true.</summary>
    /// <param name="seconds">See <see cref="Patience"/>.</param>
    public void Until(Func<bool> answer, double seconds = 60)
    {
        var patience = new Patience(seconds);
        while (!answer())
        {
            Assert.False(patience.IsOver,
                $"This did not come true in time; match {Match?.CurrentState}, scene {Scenes.Active?.Path}, window {ViewManager.Instance.CurrentWindowId}.");
            if (!WatchesScenes) ScriptedPlayer.SkipScene();
            Host.Run(1, Frame);
            EngineWork.Wait();
        }
    }

    /// <summary>Presses the button that leads on between two periods and at the end.</summary>
    public static void Continue()
    {
        if (ViewManager.Instance.GetWindow<Win_Statistics>(WindowID.Win_Statistics) is { btnHome.Owner.Active: true } window) window.btnHome.onClick.Invoke();
        ScriptedPlayer.AcceptLineUp();
        if (Match is { } match) Viewer.SkipReplays(match);
    }

    /// <summary>Any fixture; one that was interrupted goes on.</summary>
    public TestSample Start(CupMatchBase? fixture = null)
    {
        TestSample.matchData = fixture ?? FriendlyMatchManager.Instance.GetNextMatch();
        MonoHelper.StartCoroutine(SceneHelper.SwitchToGame(TestSample.matchData!, null));
        Until(static () => Match != null);
        return Match!;
    }
}
