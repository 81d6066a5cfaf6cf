namespace HV;

public sealed partial class Win_Prematch
{
    private bool StartMatchMark;

    public bool FirstFriendlyMatchFlag { get; private set; }

    /// <summary>Leaves no way back, and Play begins the match without the line-up.</summary>
    public void MarkFirstFriendlyMatch()
    {
        FirstFriendlyMatchFlag = true;
        btn_quit.Owner.SetActive(false);
        btn_quit.onClick.Clear();
        Get<WindowCloseSelf>()!.SetCloseBtn(btn_quit);
    }

    /// <summary>Begins the match once, however often it is asked; the window stays until the stadium is there.</summary>
    public void StartMatch(CupMatchBase match)
    {
        if (StartMatchMark) return;
        StartMatchMark = true;
        mask.SetActive(true);
        StartMatch(match, () => CloseWindow());
    }

    /// <summary>Switches to the stadium of a fixture.</summary>
    public static void StartMatch(CupMatchBase match, Action? OnStartMatch)
    {
        MonoHelper.StartCoroutine(SceneHelper.SwitchToGame(match, OnStartMatch));
        if (match.MatchManager.Type == MatchManagerType.Friendly) EventLog.LogEvent("start_match_new", "match_type", 0);
        foreach (var pad in Input.Pads.Where(Win_ControllerConfig.IsValidGamepad)) EventLog.LogEvent("with_joystick", "name", pad);
        Win_HighlightBanner.HideBanner();
        Halvorine.CheckReleaseCacheAssets();
    }
}
