namespace HV;

/// <summary>The ways from a master league's line-up to the squad's sales and to its growth.</summary>
internal static class SquadButtons
{
    /// <summary>Also notes that the user has seen his new players.</summary>
    /// <param name="reopen">Opens the line-up again; it is closed after either window, as the squad may be another by then.</param>
    public static void Show(Win_Formation lineUp, RegionalLeague career, Action reopen)
    {
        void Return()
        {
            lineUp.Close();
            reopen();
        }

        lineUp.ShowPlayerManager(() => OpenSales(career, Return));
        if (career.PlayerDevelopmentManager != null) lineUp.ShowPlayerExp(() => OpenGrowth(career, Return));
        career.ScoutManager!.ClearNewPlayerTip();
    }

    private static void OpenSales(RegionalLeague career, Action closed)
    {
        if (ViewManager.Instance.OpenWindow<WIn_PlayerManager>(WindowID.Win_PlayerManager) is not { } squad) return;
        squad.Fill(career.UserTeam!, career, showValue: false);
        squad.OnWindowClose += closed;
    }

    private static void OpenGrowth(RegionalLeague career, Action next) =>
        ViewManager.Instance.OpenWindow<Win_PlayerDevelopment>(WindowID.Win_PlayerDevelopment)?.Fill(career, career.UserTeam!, next);
}
