namespace HV;

/// <summary>The loading screen: starts all services in their order while its bar moves, then switches to the lobby.</summary>
public sealed class UI_Load : Component
{
    private const string MenuTemplate = "Assets/GameData/UI/Windows/MainView.prefab";

    // the bar runs after the real progress, which jumps
    private const float BarSpeed = 6;

    public Slider _loading = null!;
    public SceneObject failure = null!;
    public Label reason = null!;

    private readonly StartSteps steps = new();
    private bool resMangerInit, lobbyLoading;

    /// <summary>Leaves the game; for the button below the reason.</summary>
    public void Quit() => Loop.Quit();

    protected override void Awake()
    {
        // read while the services start
        Assets.Prepare(MenuTemplate);
        AutoGraphicQuality.Helper = new ActionAutoGraphicQualityHelper();
        AutoGraphicQuality.SetQualityLevel(AutoGraphicQuality.EstimateQualityLevel());
        SoccerMatchAI.StartEngine();
    }

    protected override void Start()
    {
        ResourcesManager.Instance.OnInitialized += ok =>
        {
            if (ok) Run(StartInit());
            else Fail("resource manager init error");
        };
        ResourcesManager.Instance.Initialize();
        StringLoader.GetLocalizedLanguage();
    }

    protected override void Update()
    {
        _loading.value += (steps.Progress - _loading.value) * MathF.Min(1, Clock.Unscaled * BarSpeed);
        if (!resMangerInit || lobbyLoading || !PlayerSetting.ProfileLoaded) return;
        lobbyLoading = true;
        OpenLobby();
    }

    private IEnumerator StartInit()
    {
        while (!PlayerSetting.ProfileLoaded) yield return null;
        while (steps.Next is { } step)
        {
            try
            {
                step();
            }
            catch (Exception e)
            {
                Log.Error("The start failed", e);
                Fail(e.Message);
                yield break;
            }
            yield return null;
        }
        resMangerInit = true;
    }

    private void OpenLobby()
    {
        if (!ABTest.IsReady)
        {
            ABTest.UsingDefaults();
            ABTest.IsReady = true;
        }
        Log.Info($"switch to timeline mainmmenu {Clock.Real:F2}");
        Owner.AddComponentNotExist<CanvasGroup>().interactable = false;
        SceneHelper.LoadScenes([ScenePath.MainMenu, ScenePath.GenProfilePic]);
        _loading.value = 1;
        Halvorine.GameReady = true;
        ConfigFramerate.Inst.OnGameStart();
    }

    private void Fail(string why)
    {
        reason.text = why;
        failure.SetActive(true);
    }
}
