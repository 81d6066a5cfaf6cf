namespace HV;

/// <summary>Tells what went wrong with the saves, as soon as no match and no other dialog is in the way.</summary>
internal static class SaveTroubleDialog
{
    /// <summary>The text for a picture that can't be used.</summary>
    internal const string PictureRefused = "picture_refused";

    public static void Check()
    {
        var windows = ViewManager.Instance;
        if (!Halvorine.GameReady || MainView.InMatch || Scenes.Active?.Name != Path.GetFileName(ScenePath.MainMenu)) return;
        if (windows.CurrentWindowId is WindowID.Win_Loading or WindowID.Win_Confirm || !PlayerSetting.Troubles.TryTake(out var trouble)) return;
        Win_Confirm.Tell(trouble switch
        {
            SaveTrouble.Lost => "save_lost",
            SaveTrouble.NotWritten => "save_failed",
            _ => PictureRefused,
        });
    }
}
