namespace HV;

/// <summary>One bay of the trophy room: the trophy below its competition's logo, and the plate that tells of the titles.</summary>
public sealed class ExhibitRow : Component
{
    private const string Folder = "Assets/Models/Trophy/";
    private const float ModelScale = 120;

    private static readonly Color LockedName = new(.3764f, .4549f, .6f);
    private static readonly Vector3 Foot = new(0, 0, -300);

    /// <summary>What stands in the bay; drawn only while it is in sight.</summary>
    public SceneObject bay = null!;

    public Button plate = null!;
    public SceneObject cups = null!, lit = null!, wonGround = null!, infoBtn = null!, mask = null!;

    /// <summary>Stands for a trophy without a model.</summary>
    public Icon flat = null!;

    public Image icon = null!;
    public CanvasGroup banner = null!;
    public Label name = null!, lastSeason = null!, times = null!;
    public StringID award = null!;

    private Exhibit exhibit = null!;
    private bool isPlaced;

    public void Show(Exhibit shown, Action<Exhibit> openDetails)
    {
        exhibit = shown;
        isPlaced = false;
        bay.SetActive(false);
        name.text = shown.Name;
        name.color = shown.IsWon ? Color.White : LockedName;
        award.SetString(shown.Award ?? "");
        lastSeason.text = shown.Honours is [.., var last] ? last.SeasonName : "";
        times.text = (shown.Honours?.Count ?? 0).ToString();
        infoBtn.SetActive(shown.IsWon);
        wonGround.SetActive(shown.IsWon);
        mask.SetActive(!shown.IsWon);
        plate.onClick.Clear();
        if (shown.IsWon) plate.onClick.Add(() => openDetails(shown));
    }

    /// <summary>A tab holds up to eighty models; each is loaded when it first comes into sight.</summary>
    public void SetInSight(bool isInSight)
    {
        if (isInSight && !isPlaced) Place();
        bay.SetActive(isInSight);
    }

    private void Place()
    {
        isPlaced = true;
        lit.SetActive(exhibit.IsWon);
        CompetitionLook.ShowLogo(icon, exhibit.Logo);
        banner.gray = !exhibit.IsWon;
        banner.alpha = exhibit.IsWon ? 1 : .3f;
        cups.HideChilds();
        var model = cups.Find(exhibit.Trophy) ?? Load();
        flat.Owner.SetActive(model == null);
        flat.color = Styles.ParseColor(exhibit.IsWon ? "gold" : "locked");
        if (model == null) return;
        model.SetActive(true);
        model.Get<MeshRenderer>()!.shared = [Assets.Load<Material>($"{Folder}Material/{exhibit.Trophy}{(exhibit.IsWon ? "" : "_locked")}.mat")!];
    }

    private SceneObject? Load()
    {
        var path = $"{Folder}prefab/{exhibit.Trophy}.prefab";
        if (!ResourcesManager.Instance.IsFileExist(path)) return null;
        var model = ResourcesManager.Instance.LoadPrefab(path)!.Clone(cups);
        model.Name = exhibit.Trophy;
        model.Transform.LocalPosition = Foot;
        model.Transform.LocalScale = new Vector3(ModelScale);
        return model;
    }
}
