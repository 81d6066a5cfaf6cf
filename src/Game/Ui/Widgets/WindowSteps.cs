namespace HV;

/// <summary>What the windows that follow one another share.</summary>
internal static class WindowSteps
{
    /// <summary>The back key presses this button, so that its step is never lost.</summary>
    public static void PressOnBackKey(this WindowBase window, Button? button)
    {
        if (button == null) return;
        window.Get<WindowCloseSelf>()?.SetCloseBtn(button);
        window.Owner.Find("hints")?.Get<KeyHints>()?.SetBackText(button.primary ? "go_on" : "back_button");
    }

    /// <summary>Shows the button that leads on or the one that leads back, and gives the back key to it.</summary>
    public static void OfferOneWay(this WindowBase window, Button? onward, Button? back, bool isOnward)
    {
        onward?.Owner.SetActive(isOnward);
        back?.Owner.SetActive(!isOnward);
        window.PressOnBackKey(isOnward ? onward : back);
    }

    public static Win_Confirm? Ask(string question, Action yes) =>
        ViewManager.Instance.OpenWindow<Win_Confirm>(WindowID.Win_Confirm, parameter: yes)?.Fill(question, "ok", "cancel");

    /// <summary>Asks before something is lost for good: Enter pressed once too often keeps it.</summary>
    public static void AskToLose(string question, Action yes)
    {
        if (Ask(question, yes) is { } window) Focus.Current = window.btnCancel;
    }

    /// <summary>Asks before the windows are left for the main menu.</summary>
    public static void AskToLeave(params WindowBase[] windows) => Ask("return_to_main", () =>
    {
        foreach (var window in windows) window.Close();
    });

    /// <summary>Shows the competitions of a career's season; from there the way leads to its hub.</summary>
    public static Win_SeasonInfo? EnterSeason(FixtureListData level)
    {
        level.seasonInfo.ForgetEnd();
        return ViewManager.Instance.OpenWindow<Win_SeasonInfo>(WindowID.Win_SeasonInfo, parameter: level)?
            .ToFirstPage()
            .SetNextAction(() => level.seasonInfo.Controller.OpenSeasonMainView(level.GetCurrentDayMatch()));
    }
}
