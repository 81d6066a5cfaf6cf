namespace HV;

public sealed partial class MainView
{
    /// <summary>The entry of the women's world cup, also for the window of saved cups.</summary>
    public static void OnBtnWomenWorldCupClick()
    {
        if (CompetitionFlow.TellLastCup()) return;
        if (CupWindows.Saved(isActivityCup: true).Any()) CupWindows.OpenSaved(isActivityCup: true);
        else if (FACupManager.Instance.GetWomenWorldCup() is { } edition) CupWindows.Create(edition.type, edition);
    }

    /// <summary>Shows one arrangement of the modes; the women's cup has a place in the second.</summary>
    private void BindModes(SceneObject plan)
    {
        gameModePlan1.SetActive(plan == gameModePlan1);
        gameModePlan2.SetActive(plan == gameModePlan2);
        Mode("friendly", OpenFriendly);
        Mode("Cup", OpenCups);
        Mode("League", () => OpenCareers(SimpleLeague ? CareerKind.Simple : CareerKind.General));
        Mode("masterLeague", static () => OpenCareers(CareerKind.Master));
        plan.Find("BtnWomenWorldCup")?.Get<Button>()!.onClick.Add(OnBtnWomenWorldCupClick);

        Button Mode(string name, Action open)
        {
            var button = plan.Find(name)!.Get<Button>()!;
            button.onClick.Add(open);
            return button;
        }
    }

    /// <summary>While the user looks at the menu, the windows behind it are read, with their logos and the cups' trophies.</summary>
    private static void ReadAhead() => Assets.Foresee(
    [
        ResourcesManager.AtlasPath(Const.SpriteAtlas2DTexture),
        .. Assets.Search("UI/Windows/").Where(static path => path.Contains("/Win_", StringComparison.Ordinal)),
        .. FACupManager.Instance.singleCupModeRules.Select(static rules => TrophySlot.PathOf(rules.cupTexture)),
    ]);

    private static void OpenFriendly()
    {
        var friendlies = FriendlyMatchManager.Instance;
        if (!friendlies.CheckTeachingMatch()) friendlies.CreateNewCup();
        Win_Prematch.Open(friendlies.GetNextMatch(), closeOther: true);
    }

    private static void OpenCups()
    {
        if (CompetitionFlow.TellLastCup()) return;
        if (CupWindows.Saved(isActivityCup: false).Any()) CupWindows.OpenSaved(isActivityCup: false);
        else Win_ChooseLeague.OpenForCups();
    }

    private static void OpenCareers(CareerKind kind)
    {
        if (kind.Loader.HasValidArchive()) kind.OpenSaved();
        else kind.OpenSetup();
    }

    private static void OpenTrophyRoom()
    {
        // a second click while the room loads would load it twice
        if (Win_TrophyRoom.BackAction != null) return;
        var lobby = Scenes.Active;
        Win_TrophyRoom.BackAction = () =>
        {
            Scenes.Active = lobby;
            SceneHelper.UnLoadScene(ScenePath.TrophyRoom);
        };
        SceneHelper.LoadScenesAsync([ScenePath.TrophyRoom], EnterTrophyRoom, loadBackground: false);
    }

    private static void EnterTrophyRoom()
    {
        if (Win_TrophyRoom.instance is { } room) Scenes.Active = room.Owner.Scene;
        else Win_TrophyRoom.BackAction = null;
        Win_TrophyRoom.Show();
    }
}
