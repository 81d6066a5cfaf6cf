/*
 * Lists the players on offer with their fees and lets the user sign one, lock the offer or renew
 * it by watching a video. OnOpen has to come first, since the career and the account are both
 * reached through the scoutManager it stores. After a signing or a renewal the list is filled
 * again from the manager, which holds the offer; the window keeps no copy.
 */
namespace HV;

/// <summary>The scout's offer. A click on a player leads to his signing.</summary>
public sealed class Win_GeneralScout : MasterLeagueWindow, IShowsEdits
{
    public SceneObject list = null!;
    public RewardWithVideo btnVideo = null!;
    public GUIMasterLeagueTopBar topBar = null!;
    public Button btnMyTeam = null!;
    public Toggle tgLock = null!;

    /// <summary>Seen while the offer is not locked, and while it is empty.</summary>
    public SceneObject unlocked = null!, empty = null!;

    private GeneralScoutManager scoutManager = null!;

    private RegionalLeague Career => scoutManager.RegionalLeague;
    private FinancialManager Account => Career.financialManager!;

    /// <param name="parameter">The career's scout.</param>
    public override void OnOpen(object? parameter)
    {
        scoutManager = (GeneralScoutManager)parameter!;
        // Comes before FillList, so that the list shows the offer as it stands after this check.
        scoutManager.CheckFreeRefresh();
        FillList();
        topBar.Fill(Account);
        btnVideo.RationBy(Career, CareerReward.ScoutOffers);
        btnVideo.OnVideoSucceed.Add(Refresh);
        btnMyTeam.onClick.Add(OpenLineUp);
        // The toggle takes the stored state before UpdateLockState listens to it, so opening the
        // window does not write the lock back.
        tgLock.SetQuiet(scoutManager.LockAutoRefresh);
        tgLock.onChange.Add(UpdateLockState);
        unlocked.SetActive(!scoutManager.LockAutoRefresh);
    }

    public void ShowEdits() => FillList();

    public void FillList()
    {
        var offers = scoutManager.GetCurrentPlayers();
        // Rows are hidden first and then taken by index: if five were shown and three players are
        // left, only rows 0 to 2 are filled again.
        list.HideChilds();
        empty.SetActive(offers.Count == 0);
        foreach (var (i, (player, fee)) in offers.Index()) ListRows.Take(list, i).Get<ScoutOffer>()!.Fill(player, fee, () => TrySign(player, fee));
    }

    public void UpdateLockState(bool isOn)
    {
        scoutManager.LockAutoRefresh = isOn;
        unlocked.SetActive(!isOn);
    }

    private void Refresh()
    {
        scoutManager.Refresh(isFree: false);
        // A new offer starts unlocked. Only the toggle is set here; the manager's lock and the
        // unlocked sign follow through UpdateLockState.
        tgLock.isOn = false;
        FillList();
    }

    private void TrySign(ClubPlayer player, int fee)
    {
        // Only None goes on to the signing window. A full squad has its own warning with the limit
        // in it; any other error is told as a lack of funds.
        switch (scoutManager.CheckSignable(fee))
        {
            case GeneralScoutManager.Error.None: break;
            case GeneralScoutManager.Error.PlayerCountLimit:
                Win_MasterLeagueWarning.Open("player_number_limit", Account, TransferManager.maxPlayerCount);
                return;
            default:
                Win_MasterLeagueWarning.Open("fund_insufficient", Account);
                return;
        }
        // Nothing is signed yet: the signing window gets the deal as a callback, which signs the
        // player and then refills the list.
        ViewManager.Instance.OpenWindow<Win_SignPlayer>(WindowID.Win_SignPlayer)?.Fill(Account, player, fee, () =>
        {
            scoutManager.Sign(player, fee);
            FillList();
        });
    }

    private void OpenLineUp()
    {
        if (ViewManager.Instance.OpenWindow<Win_Formation>(WindowID.Win_Formation, parameter: Career) is not { } lineUp) return;
        var club = Career.UserTeam!;
        lineUp.Fill(changeFormationAction: null, club, club, showOppFormation: false, CloseWhenContinue: true)
            .SetMatchManager(Career.GetCurrentFixtureList()!.league);
        // Passes this method on as the way to reopen, so that the line-up comes back with the same
        // club and league.
        SquadButtons.Show(lineUp, Career, reopen: OpenLineUp);
    }
}
