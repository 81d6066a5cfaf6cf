namespace HV;

public static partial class SceneHelper
{
    private const float FadeSeconds = .5f;

    private static Action? _OnMainSceneLoaded;

    static SceneHelper() => Loop.OnReset(static () =>
    {
        _OnMainSceneLoaded = null;
        TimelineBeforeMainMenu.Clear();
    });

    /// <summary>Runs once, when the lobby is back after a match and after the scenes that play before it.</summary>
    public static event Action OnMainSceneLoaded
    {
        add => _OnMainSceneLoaded += value;
        remove => _OnMainSceneLoaded -= value;
    }

    /// <summary>Scenes to play before the lobby on the next return from a match.</summary>
    public static HashSet<string> TimelineBeforeMainMenu { get; } = [];

    /// <summary>Loads the stadium of a fixture behind the loading window.</summary>
    public static IEnumerator SwitchToGame(CupMatchBase match, Action? complete)
    {
        var stadium = SceneSetting.GetStadiumPath(match);
        CastPlaneShadow.StadiumName = stadium;
        var done = false;
        var missing = false;
        var progress = LoadScenes([stadium], completed: () =>
        {
            done = true;
            complete?.Invoke();
        }, failed: _ => done = missing = true);
        var models = 0;
        progress.AddWork(() =>
        {
            models = Math.Max(models, PaintQueue.Needed);
            return done ? 1 - (float)PaintQueue.Needed / Math.Max(1, models) : 0;
        });
        ShowProgress(progress)?.ShowMatch(match);
        while (!done) yield return null;
        if (!missing) yield break;
        ViewManager.Instance.CloseAllWindow();
        Win_Confirm.Tell("stadium_missing");
    }

    /// <summary>Returns to the lobby, first through the scenes that are to play before; the action runs once it is loaded.</summary>
    public static void BackToMain(Action? OnMainSceneLoaded)
    {
        _OnMainSceneLoaded += OnMainSceneLoaded;
        if (TimelineBeforeMainMenu.Count == 0)
        {
            BackToMain();
            return;
        }
        var fade = ViewManager.Instance.OpenWindow<Win_Fade>(WindowID.Win_Fade, parameter: FadeSeconds)?.Pause();
        LoadScenes([.. TimelineBeforeMainMenu], completed: () => fade?.Resume(), failed: _ =>
        {
            // nobody else would lead on to the lobby
            fade?.Resume();
            BackToMain();
        });
        TimelineBeforeMainMenu.Clear();
    }

    public static void BackToMain()
    {
        var progress = LoadScenes([ScenePath.MainMenu, ScenePath.GenProfilePic], completed: () =>
        {
            var loaded = _OnMainSceneLoaded;
            _OnMainSceneLoaded = null;
            loaded?.Invoke();
            ProfilePicGenerater.Instance.Init();
        });
        ShowProgress(progress);
    }

    private static Win_Loading? ShowProgress(LoadingSceneProgress progress)
    {
        var window = ViewManager.Instance.OpenWindow<Win_Loading>(WindowID.Win_Loading, alwaysMatchWidth: true);
        window?.loadingProgress = progress;
        return window;
    }
}
