namespace HV;

public sealed partial class Win_Prematch
{
    private const int FirstCareer = 100, PerCup = 1000;

    private bool StartMatchMark;

    public bool FirstFriendlyMatchFlag { get; private set; }

    /// <summary>Leaves no way back, and Play begins the match without the line-up.</summary>
    public void MarkFirstFriendlyMatch()
    {
        FirstFriendlyMatchFlag = true;
        btn_quit.Owner.SetActive(false);
        btn_quit.onClick.Clear();
    }

    /// <summary>Begins the match once, however often it is asked; the window stays until the stadium is there.</summary>
    public void StartMatch(CupMatchBase match)
    {
        if (StartMatchMark) return;
        StartMatchMark = true;
        mask.SetActive(true);
        StartMatch(match, () => CloseWindow());
        SetUniformVisible(visible: false);
    }

    /// <summary>Switches to the stadium of a fixture.</summary>
    public static void StartMatch(CupMatchBase match, Action? OnStartMatch)
    {
        MonoHelper.StartCoroutine(SceneHelper.SwitchToGame(match, OnStartMatch));
        if (ReportedType(match.MatchManager) is { } type) EventLog.LogEvent("start_match_new", "match_type", type);
        foreach (var pad in Input.Pads.Where(Win_ControllerConfig.IsValidGamepad)) EventLog.LogEvent("with_joystick", "name", pad);
        Win_HighlightBanner.HideBanner();
        Halvorine.CheckReleaseCacheAssets();
    }

    /// <summary>The number by which reports tell competitions apart; a league outside a career has none.</summary>
    internal static int? ReportedType(IMatchManager competition) => competition switch
    {
        { Type: MatchManagerType.Friendly } => 0,
        { RegionalLeague: { } career } => FirstCareer + RegionalLeagueManager.Instance.GeneralLeagueLoader.All.IndexOf(career),
        FACup { CupProto: var edition } => edition.id % PerCup + PerCup * (FACupManager.Instance.singleCupModeRules.IndexOf(edition.rules) + 1),
        _ => null,
    };
}
