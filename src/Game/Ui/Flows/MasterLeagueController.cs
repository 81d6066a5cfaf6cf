/*
 * Leads the user through a master league's windows, each step handing the next one to WindowChain
 * as a callback. A new season ends its chain in WindowSteps.EnterSeason. Pay day runs from
 * OnPayday through CheckSeasonBonus to RequestUpdateSeason, and a step with nothing to show calls
 * the next directly, so the season changes either way.
 */
namespace HV;

/// <summary>The windows of a master league, with those of money and growth. Its season changes after the pay day.</summary>
public sealed class MasterLeagueController(RegionalLeague career) : CareerController(career, WindowID.Win_MasterLeague)
{
    private FinancialManager Account => RegionalLeague.financialManager!;

    public override void ShowNewSeasonView(FixtureListData fixtureList, bool isOnCreate)
    {
        // A career just begun shows its squad and skips retirements. Without a
        // PlayerDevelopmentManager the comparison with true fails, which leads straight to the
        // bonus.
        if (isOnCreate) WindowChain.Show(WindowID.Win_NewSeasonPlayerList, RegionalLeague, Bonus);
        else if (RegionalLeague.PlayerDevelopmentManager?.HasRetiredPlayer() == true) Retirements();
        else Bonus();

        void Retirements() =>
            WindowChain.Show<Win_PlayerRetire>(WindowID.Win_PlayerRetire, (window, then) => window.Fill(RegionalLeague, RegionalLeague.UserTeam!, then), Bonus);

        void Bonus() => WindowChain.Show(WindowID.Win_NewSeasonBonus, Account, Tip);
        void Tip() => WindowChain.Show(WindowID.Win_NewSeasonTip, RegionalLeague, () => WindowSteps.EnterSeason(fixtureList));
    }

    /// <summary>The prize money of a match, then what the players have learnt from it, if anything.</summary>
    public void ShowMatchBonus(Action nextAction) => WindowChain.Show(WindowID.Win_MatchBonus, Account, () =>
    {
        // Asked only once the bonus window has closed or could not be opened; without a lesson
        // nextAction runs at once, so the flow never stalls here.
        if (RegionalLeague.PlayerDevelopmentManager is { HasLesson: true })
            WindowChain.Show<Win_PlayerDevelopment>(WindowID.Win_PlayerDevelopment, FillGrowth, nextAction);
        else nextAction();
    });

    public void OnPayday()
    {
        if (Account.PaySalary()) WindowChain.Show(WindowID.Win_PlayerSalary, Account, CheckSeasonBonus);
        else CheckSeasonBonus();
    }

    public void CheckSeasonBonus()
    {
        if (Account.CheckSeasonBonus()) WindowChain.Show(WindowID.Win_SeasonBonus, Account, RequestUpdateSeason);
        else RequestUpdateSeason();
    }

    /// <summary>
    /// Needs a current fixture list, as that is the season being ended.
    /// </summary>
    public void RequestUpdateSeason() => RegionalLeague.UpdateToNextSeason(RegionalLeague.GetCurrentFixtureList()!);

    protected override void BeforeResults(Action results) => ShowMatchBonus(results);

    private void FillGrowth(Win_PlayerDevelopment window, Action next) => window.Fill(RegionalLeague, RegionalLeague.UserTeam!, next);
}
