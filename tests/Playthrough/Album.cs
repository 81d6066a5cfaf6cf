namespace Playthrough;

/// <summary>Knows what is on the screen, and keeps a picture of each window, cutscene and replay when it is first seen.</summary>
internal sealed class Album
{
    public const string Menu = "MainView", Room = "Win_TrophyRoom", Loading = "Win_Loading", DeveloperPanel = "presetDebug";
    public const string Ceremony = "ceremony", Replay = "replay", Reel = "reel", Play = "play", Nothing = "";

    /// <summary>So long a window takes to come to rest; the one that covers a loading is soon gone.</summary>
    private const float RestSeconds = 1.5f, LoadingSeconds = .4f;

    private readonly TestHost host;
    private readonly string folder;
    private readonly HashSet<string> kept = [];
    private double since;
    private int pictures;

    public Album(TestHost host, string road)
    {
        this.host = host;
        folder = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../playthrough", road));
        if (Directory.Exists(folder)) Directory.Delete(folder, true);
    }

    /// <summary>The name of a window, a kind of cutscene or one of the names above.</summary>
    public string Sight { get; private set; } = Nothing;

    /// <summary>Everything that was seen, in its order.</summary>
    public List<string> Passed { get; } = [];

    /// <summary>How long the sight has lasted.</summary>
    public double Seconds => Clock.Real - since;

    public bool HasPicture => kept.Contains(Sight);

    /// <summary>The sight had no picture when it began.</summary>
    public bool IsNew { get; private set; }

    /// <summary>Call before every frame.</summary>
    public void Look()
    {
        var now = Present();
        if (now != Sight)
        {
            (Sight, since) = (now, Clock.Real);
            IsNew = !HasPicture;
            if (now != Nothing) Passed.Add(now);
        }
        if (Sight != Nothing && Seconds >= (Sight == Loading ? LoadingSeconds : RestSeconds) && !HasPicture) Keep(Sight);
    }

    public void Keep(string name)
    {
        kept.Add(name);
        host.Shot(Path.Combine(folder, $"{++pictures:00}-{name}.png"));
    }

    /// <summary>What comes now is worth new pictures.</summary>
    public void TurnPage() => kept.Clear();

    private static string Present()
    {
        if (!Halvorine.GameReady) return Nothing;
        // it takes clicks while it fades
        if (ViewManager.Instance.MatchWidthRoot.GetInChildren<Win_Loading>() != null) return Loading;
        if (Tween_Close.ActiveRef > 0 && Evening.Match == null) return Nothing;
        if (!DeviceWatch.Playing) return Path.GetFileName(ViewManager.Instance.CurrentWindowId);
        if (Evening.Match is { } match) return InStadium(match);
        if (Running.Root<PrizeTimeline>() != null) return Ceremony;
        if (Win_TrophyRoom.instance != null) return Room;
        return ViewManager.Instance is { WindowCount: 0, Ground.Active: true } ? Menu : Nothing;
    }

    private static string InStadium(TestSample match)
    {
        if (match.CurrentState == AIMatchState.NotStart && match.Owner.GetInChildren<DebugPreset>() != null) return DeveloperPanel;
        if (match.highlightUI.Owner.Active) return Reel;
        if (TimelineMgr.Instance is { CurrentType: not TimelineType.None and var scene }) return $"{scene}";
        if (match.GetAIMatchListener<MatchReplayManager>() is { uiRoot.Active: true }) return Replay;
        return match.CurrentState == AIMatchState.Runing ? Play : Nothing;
    }
}
