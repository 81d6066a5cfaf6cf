namespace HV;

/// <summary>The saved careers of one kind, or the unfinished cups. Without any it closes at once.</summary>
public sealed class Win_Archives : WindowBase
{
    private const int CupSlots = 4, ActivityCupSlots = 1;

    public Button btnBack = null!;
    public SceneObject list = null!, plinth = null!;
    public TrophySlot trophy = null!;
    public StringID kind = null!, heading = null!;

    /// <summary>The text of the first slot while it is empty; the others copy it.</summary>
    public StringID offer = null!;

    private BannerHelper bannerHelper;

    public override void OnOpen(object? parameter)
    {
        btnBack.onClick.Add(Close);
        bannerHelper.CheckBannerStatus(ABTest.ad_plan != 0);
    }

    public override void OnClose()
    {
        bannerHelper.OnLeave();
        base.OnClose();
    }

    public Win_Archives FillLeague() => FillLeague(CareerKind.General);
    public Win_Archives FillSimpleLeague() => FillLeague(CareerKind.Simple);
    public Win_Archives FillMasterLeague() => FillLeague(CareerKind.Master);

    /// <param name="IsActivityCup">The women's cup, instead of all others.</param>
    public Win_Archives FillCup(bool IsActivityCup)
    {
        kind.SetString(IsActivityCup ? "women_cup" : "cups");
        heading.SetString("choose_cup");
        offer.SetString("new_cup");
        var saved = CupWindows.Saved(IsActivityCup).Select(SavedCompetition.Of);
        var any = IsActivityCup
            ? UpdateList(saved, ActivityCupSlots, MainView.OnBtnWomenWorldCupClick)
            : UpdateList(saved, CupSlots, Win_ChooseLeague.OpenForCups);
        var cups = FACupManager.Instance;
        if (any && IsActivityCup) ShowTrophy(cups.GetCupRules(FACupGroupsData.WomenWorldCup)!);
        // the menu's card may show a cup of the other kind
        if (!any && cups.LastPlayedCup is { } last && cups.IsActivityCup(last) == IsActivityCup) cups.ResetLastPlayed();
        return this;
    }

    internal Win_Archives FillLeague(CareerKind careers)
    {
        kind.SetString(careers.Title);
        Get<MasterLeagueThemeHelper>()!.SetTheme(careers == CareerKind.Master);
        var saved = careers.Loader.Begun().Select(SavedCompetition.Of);
        var any = UpdateList(saved, careers.Slots, careers.OpenSetup);
        var catalogue = RegionalLeagueManager.Instance;
        // the menu's card may show a career of another kind
        if (!any && catalogue.LastPlayed is { } last && careers.Loader.All.Contains(last)) catalogue.ResetLastPlayed();
        return this;
    }

    /// <summary>Below a single slot there is room for what it is about.</summary>
    private void ShowTrophy(CupRules rules)
    {
        list.Get<VerticalGroup>()!.fillHeight = false;
        plinth.SetActive(true);
        trophy.Show(rules.cupTexture);
    }

    /// <summary>Shows those played last; false when there is none.</summary>
    private bool UpdateList(IEnumerable<SavedCompetition> all, int slotCount, Action OnCreate)
    {
        var saved = all.OrderByDescending(static one => one.RecordTime).ToList();
        if (saved.Count == 0) Close();
        else ListRows.Fill<ArchiveSlot, int>(list, [.. Enumerable.Range(0, slotCount)], (slot, i) => Bind(slot, saved.ElementAtOrDefault(i), OnCreate));
        return saved.Count > 0;
    }

    private void Bind(ArchiveSlot slot, SavedCompetition? saved, Action OnCreate)
    {
        slot.Show(saved);
        slot.empty.onClick.Add(Close);
        slot.empty.onClick.Add(OnCreate);
        if (saved == null) return;
        slot.toggle.onChange.Add(_ => Resume(saved));
        slot.btn_del.onClick.Add(() => WindowSteps.AskToLose("delete_tip", () =>
        {
            if (!slot.toggle.Owner.ActiveSelf) return;
            saved.Delete();
            slot.Show(null);
        }));
    }

    private void Resume(SavedCompetition saved)
    {
        Close();
        if (saved.Next?.CheckContinueMatch(OnStartMatch: null) != true) saved.Enter();
    }
}
