namespace HV;

/// <summary>Tells what went wrong with the saves, as soon as no match and no other dialog is in the way.</summary>
internal static class SaveTroubleDialog
{
    public static void Check()
    {
        var windows = ViewManager.Instance;
        if (!Halvorine.GameReady || MainView.InMatch || Scenes.Active?.Name != Path.GetFileName(ScenePath.MainMenu)) return;
        if (windows.CurrentWindowId is WindowID.Win_Loading or WindowID.Win_Confirm || !PlayerSetting.Troubles.TryTake(out var trouble)) return;
        Win_Confirm.Tell(trouble == SaveTrouble.Lost ? "save_lost" : "save_failed");
    }
}
