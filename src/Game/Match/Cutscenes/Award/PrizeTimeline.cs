using EngineMessages;

namespace HV;

/// <summary>Shows the winner of a season's award for some seconds before the main menu.</summary>
public sealed class PrizeTimeline : Component
{
    private const float Seconds = 5, FadeSeconds = .5f;

    public PlayerRender playerRender = null!;
    public Button btn_next = null!;

    private float timer;
    private bool left;

    static PrizeTimeline() => Loop.OnReset(static () => player = null);

    /// <summary>To be set before the scene is loaded.</summary>
    public static ClubPlayer? player { get; set; }

    public void BackToMainView()
    {
        if (left) return;
        left = true;
        btn_next.interactable = false;
        ViewManager.Instance.CloseWindow(WindowID.Win_MatchEvent, withAnim: true);
        ViewManager.Instance.OpenWindow<Win_Fade>(WindowID.Win_Fade, parameter: FadeSeconds)?.Pause();
        SceneHelper.BackToMain(static () => ViewManager.Instance.GetWindow<Win_Fade>(WindowID.Win_Fade)?.Resume());
    }

    protected override void Awake() => CastPlaneShadow.StadiumName = "";

    protected override void Start()
    {
        btn_next.onClick.Add(BackToMainView);
        if (player is not { Team: { } team } winner)
        {
            BackToMainView();
            return;
        }
        TeamAvatarHelper.ApplyHD([playerRender.Owner], winner.TeamId, [winner], hairAtlas: false);
        playerRender.SwitchLod(high: true);
        Run(Name(team, winner));
    }

    protected override void Update()
    {
        timer += Clock.Delta;
        if (timer > Seconds || BackKey.TakeSkip()) BackToMainView();
    }

    /// <summary>The match that he comes from closes its own banners at the end of the first frame.</summary>
    private static IEnumerator Name(TeamsData team, ClubPlayer winner)
    {
        yield return null;
        ViewManager.Instance.OpenWindow<Win_MatchEvent>(WindowID.Win_MatchEvent)?.ShowPlayerEvent(team, -1, winner, isMyTeam: true, "", FoulType.None);
    }
}
