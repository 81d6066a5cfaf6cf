using static HV.GameData;

namespace HV;

/// <summary>
/// Every trophy of the game, won or not. It belongs to the room's scene and not to the window manager, so it takes the keys and
/// lets the menu rest by itself.
/// </summary>
public sealed class Win_TrophyRoom : WindowBase
{
    public Toggle clubLeagueTg = null!, clubCupTg = null!, nationalCupTg = null!, playerTg = null!;
    public TrophyShelf shelf = null!;
    public Label progress = null!;
    public Image progressBar = null!;
    public HonourDetails detailWindow = null!;

    /// <summary>The star of each tab, seen once all its trophies are won.</summary>
    public Graphic[] highlightMarks = [];

    private SceneObject? menu;

    static Win_TrophyRoom() => Loop.OnReset(Forget);

    public static Win_TrophyRoom? instance { get; private set; }

    /// <summary>Takes the room away. Set by whoever leads into it.</summary>
    public static Action? BackAction { get; set; }

    private Toggle[] Tabs => [clubLeagueTg, clubCupTg, nationalCupTg, playerTg];

    public static void Show() => instance?.Owner.Parent!.SetActive(true);

    public override void OnOpen(object? parameter)
    {
        instance = this;
        Win_HighlightBanner.HideBanner();
        menu = ViewManager.Instance.Ground;
        // its canvas, since the menu wakes by itself whenever a window closes
        menu?.Parent!.SetActive(false);
        CloseDetails();
        foreach (var tab in Tabs) tab.SetQuiet(tab == clubLeagueTg);
        ShowTab(clubLeagueTg);
    }

    /// <param name="type">0 for leagues, else cups.</param>
    public void UpdateList(List<string> datas, int type, Toggle tg) => Show(datas.ConvertAll(id => Exhibit.OfTeams(id, isLeague: type == 0)), tg);

    public void UpdatePlayerList(List<string> datas, Toggle tg) => Show([.. datas.SelectMany(Exhibit.OfPlayers)], tg);

    public void CloseDetails()
    {
        detailWindow.Owner.SetActive(false);
        ViewManager.Instance.SetGround(Owner);
    }

    public void CloseWindow()
    {
        BackAction?.Invoke();
        Owner.Parent!.SetActive(false);
        menu?.Parent!.SetActive(true);
        ViewManager.Instance.SetGround(menu);
    }

    protected override void Awake()
    {
        ClickExtension.AddBelow(Owner);
        foreach (var tab in Tabs)
            tab.onChange.Add(on =>
            {
                if (on) ShowTab(tab);
            });
    }

    protected override void OnEnable() => OnOpen(parameter: null);

    protected override void Update()
    {
        if (ViewManager.Instance.WindowCount > 0 || !BackKey.Take()) return;
        HandSounds.Back();
        if (detailWindow.Owner.ActiveSelf) CloseDetails();
        else CloseWindow();
    }

    protected override void OnDestroy()
    {
        if (instance != this) return;
        Win_HighlightBanner.ShowBanner("Leave_HonorRoom", BannerPosition.Bottom);
        Forget();
    }

    private static void Forget()
    {
        instance = null;
        BackAction = null;
    }

    /// <summary>The tabs of competitions stand in the order of their types.</summary>
    private void ShowTab(Toggle tab)
    {
        var type = Array.IndexOf(Tabs, tab);
        if (tab == playerTg) UpdatePlayerList(hasPlayerRankings, tab);
        else UpdateList(GetCompetitions((CompetitionType)type), type, tab);
    }

    private void Show(List<Exhibit> exhibits, Toggle tab)
    {
        var won = exhibits.Count(static exhibit => exhibit.IsWon);
        shelf.Show(exhibits, OpenDetails);
        progress.text = $"<size=70>{won}<i>/</i></size>{exhibits.Count}";
        progressBar.Rect.AnchorMax = new Vector2((float)won / Math.Max(1, exhibits.Count), 1);
        progressBar.Enabled = won > 0;
        highlightMarks[Array.IndexOf(Tabs, tab)].Enabled = won == exhibits.Count;
    }

    private void OpenDetails(Exhibit exhibit)
    {
        detailWindow.Show(exhibit);
        ViewManager.Instance.SetGround(detailWindow.Owner);
    }
}
