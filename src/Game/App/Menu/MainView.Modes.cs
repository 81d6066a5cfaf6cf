namespace HV;

public sealed partial class MainView
{
    /// <summary>The entry of the women's world cup, also for the window of saved cups.</summary>
    public static void OnBtnWomenWorldCupClick() => Win_Confirm.TellLater();

    /// <summary>Shows one arrangement of the modes; the women's cup has a place in the second.</summary>
    private void BindModes(SceneObject plan)
    {
        gameModePlan1.SetActive(plan == gameModePlan1);
        gameModePlan2.SetActive(plan == gameModePlan2);
        Mode("friendly", OpenFriendly);
        Mode("Cup", OpenCups);
        Mode("League", OpenLeagues);
        Mode("masterLeague", OpenMasterLeague);
        plan.Find("BtnWomenWorldCup")?.Get<Button>()!.onClick.Add(OnBtnWomenWorldCupClick);

        Button Mode(string name, Action open)
        {
            var button = plan.Find(name)!.Get<Button>()!;
            button.onClick.Add(open);
            return button;
        }
    }

    private static void OpenFriendly()
    {
        var friendlies = FriendlyMatchManager.Instance;
        if (!friendlies.CheckTeachingMatch()) friendlies.CreateNewCup();
        Prepare(friendlies.GetNextMatch()!);
    }

    private static void Prepare(CupMatchBase match) => ViewManager.Instance.OpenWindow<Win_Prematch>(WindowID.Win_Prematch, closeOther: true)?.Fill(match);

    private static void OpenCups() => Win_Confirm.TellLater();
    private static void OpenLeagues() => Win_Confirm.TellLater();
    private static void OpenMasterLeague() => Win_Confirm.TellLater();
    private static void OpenTrophyRoom() => Win_Confirm.TellLater();
}
