using EngineMessages;

namespace Game.Tests.Match;

/// <summary>A friendly in the real game, in which a test stages what is to be shown again.</summary>
internal sealed class WatchedMatch : IDisposable
{
    private const float Frame = .05f;

    private readonly PlayedMatch game = new();

    /// <param name="fixture">Makes another fixture than a friendly, once the game has started.</param>
    public WatchedMatch(Func<CupMatchBase>? fixture = null)
    {
        Match = fixture == null ? game.StartFriendly() : game.Start(fixture());
        Replays = Match.GetAIMatchListener<MatchReplayManager>()!;
        game.Until(() =>
        {
            TimelineMgr.Instance!.SkipTimeline();
            return Match is { CurrentState: AIMatchState.Runing, EnableInput: true };
        });
    }

    public TestHost Host => game.Host;
    public TestSample Match { get; }
    public MatchReplayManager Replays { get; }
    public bool InReplay => Match.CurrentState == AIMatchState.Replay;

    /// <summary>The engine's match, at rest.</summary>
    public Football.Match Engine
    {
        get
        {
            EngineWork.Wait();
            return Football.Library.Match!;
        }
    }

    public void Dispose() => game.Dispose();

    /// <summary>Fails after so many seconds of the game's clock.</summary>
    public void Until(Func<bool> answer, float seconds = 40) => Host.Until(() =>
    {
        if (Match.Alive()) EngineWork.Wait();
        return answer();
    }, seconds, Frame);

    public void Wait(float seconds)
    {
        var end = Clock.Now + seconds;
        Until(() => Clock.Now >= end, seconds + 1);
    }

    /// <summary>The user's side shoots from before the box, at this place of the goal line.</summary>
    public void Shoot(float across = 0)
    {
        PlayOn();
        Practice.Shoot(Engine, mine: true, new Vector2(40, 3), new Vector2(55, across));
    }

    public void Foul(float severity)
    {
        PlayOn();
        Practice.Foul(Engine, mine: false, severity);
    }

    /// <summary>Within three seconds the restart is prepared, seen from the match camera, with everybody there.</summary>
    public void ExpectPlayToGoOn()
    {
        Until(() => Engine.Restarts.Stage != Football.Stage.Stopped && Match.CurrentState == AIMatchState.Runing, seconds: 3);
        Wait(.2f);
        Assert.False(Replays.Busy);
        Assert.Same(CameraSetting.ControlCamera, Platform.Camera.Main);
        Assert.True(Match.uiCanvas.Active);
        Assert.All(Match.Players.Cast<PlayerBoneHolder>(), static model => Assert.True(model.Owner.Active));
    }

    /// <summary>Ends the match as the engine does, and waits for what follows.</summary>
    public void Finish()
    {
        PlayedMatch.Send(OpCode.GameOver, new GameOver());
        Until(() => Match.highlightUI.Owner.Active || ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics));
    }

    private void PlayOn()
    {
        Practice.GiveBall(Engine, new Vector2(-10, 0));
        Wait(.5f);
    }
}
