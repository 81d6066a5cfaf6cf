namespace HV;

/// <summary>Starts the board service for a match, lays its boards over the painted ones and tells it which camera draws.</summary>
public sealed class StartSession : Component
{
    private const string BoardTemplate = "Assets/stadium_demo/adBoardGadsme.prefab";

    public Camera Camera = null!;

    static StartSession() => Loop.OnReset(static () => AdBoradType = ABTest.AdBoradType.Count);

    /// <summary>Decided once a run, by the first stadium; until then it is <c>Count</c>.</summary>
    public static ABTest.AdBoradType AdBoradType { get; private set; } = ABTest.AdBoradType.Count;

    private static bool BoardsOn => AdBoradType == ABTest.AdBoradType.BoardSdk;

    public static void RegisterCamera(Camera? camera)
    {
        if (BoardsOn) OutsideServices.Boards.MainCamera = camera;
    }

    /// <summary>The service needs no word: the next match brings its own camera.</summary>
    public static void DeregisterCamera() { }

    /// <summary>Any thread may call.</summary>
    public static void OnPlacementVisible(string placement) => MonoHelper.AddTaskToMainThread(static () => EventLog.LogEvent("gadmse_show"));

    protected override void Awake()
    {
        if (AdBoradType == ABTest.AdBoradType.Count) AdBoradType = ABTest.GetADBoradType ? ABTest.AdBoradType.BoardSdk : ABTest.AdBoradType.None;
        if (!BoardsOn) return;
        RegisterCamera(Camera);
        StartService(OutsideServices.Boards);
        ResourcesManager.Instance.LoadPrefab(BoardTemplate)?.Clone(Owner.Parent).Name = "AdBorad";
    }

    private static void StartService(IBoardService boards)
    {
        if (boards.IsInitialized) return;
        boards.PlacementVisible += OnPlacementVisible;
        boards.Initialize();
        boards.Logging = false;
    }
}
