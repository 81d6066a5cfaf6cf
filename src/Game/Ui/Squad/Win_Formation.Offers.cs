/*
 * Decides which of the three offers, healing, morale and stamina, the window shows, and carries
 * out their effects. ShowOffers sets the healing and morale buttons from the state of team and
 * match, while the Show methods that return the window open or renew a single offer. Effects
 * change the players first and then refresh the slots.
 */
namespace HV;

public sealed partial class Win_Formation
{
    /// <summary>With no more than this share of their stamina, the starters are offered a restore.</summary>
    private const float Tired = .9f;

    private const int MoraleOffer = 2, StaminaOffer = 3;

    /// <summary>Holds the three buttons; only the user's team shows it.</summary>
    public SceneObject videoGourp1 = null!;

    public RewardWithVideo btnVideo = null!, btnRestoreStaminaVideo = null!;
    public Button btnRecoverInjury = null!;

    /// <summary>Until it is cleared, a match offers no boost.</summary>
    private bool CheckIngame = true;

    /// <summary>Whoever is still injured afterwards leaves the eleven.</summary>
    public Win_Formation ShowRecoverInjury()
    {
        if (ViewManager.Instance.OpenWindow<Win_Injured>(WindowID.Win_Injured) is not { } dialog) return this;
        // Each healing redraws the line-up at once; closing the dialog then replaces the starters
        // who are still injured.
        dialog.Fill(myTeam, matchManager, _ => UpdateUI(myTeam)).OnWindowClose += () =>
        {
            if (this.Alive()) OptimizingStarter();
        };
        return this;
    }

    public Win_Formation ShowBoostMorale()
    {
        btnVideo.Owner.SetActive(myTeam.NeedBoostMorale);
        CheckIngame = false;
        return this;
    }

    public Win_Formation ShowRestoreStaminaVideo()
    {
        // The average counts, not the single man: with eleven starters, ten at full and one at 0
        // give .91, which is no offer.
        var tired = myTeam.Players.Take(StarterCount).Average(StaminaLeft) <= Tired;
        // Outside a match the pattern holds for null, so tiredness alone decides.
        btnRestoreStaminaVideo.Owner.SetActive(tired && ingameTacticsData is not { canRestoreStamina: false });
        AdsManager.Instance.ReportFillRate(StaminaOffer);
        // Without this a second call would restore twice for one video.
        btnRestoreStaminaVideo.OnVideoSucceed.Clear();
        btnRestoreStaminaVideo.OnVideoSucceed.Add(RestoreStamina);
        return this;
    }

    public void BoostPlayerState()
    {
        myTeam.BoostPlayerState(maxLevel: false);
        UpdateUI(myTeam);
        foreach (var item in GUIFormationItems) item.DoPlayerStateAnimation();
    }

    private void RestoreStamina()
    {
        if (ingameTacticsData is { } match)
        {
            match.RestoreStamina();
            btnRestoreStaminaVideo.Owner.SetActive(false);
        }
        else
        {
            foreach (var player in myTeam.Players) player.RestoreStamina();
        }
        foreach (var item in GUIFormationItems) item.DoPlayerRestoreStamina();
        // The panel does not follow the player's values by itself.
        if (shown != null) UpdatePlayerInfo(shown);
    }

    /// <summary>
    /// The match's fatigue takes its share of what he brought along: .2 with 80 of 100 left gives
    /// .8 * .8 = .64. Max keeps a stamina of 0 from dividing by zero.
    /// </summary>
    private float StaminaLeft(ClubPlayer player) => (1 - (InMatch(player)?.ingameFatigues ?? 0)) * player.currentStamina / Math.Max(player.stamina, 1);

    private void ShowOffers()
    {
        var inMatch = ingameTacticsData != null;
        var injured = isMyTeam && !inMatch && myTeam.HasInjuredPlayer(starter: false);
        var boost = isMyTeam && !(inMatch && CheckIngame) && myTeam.NeedBoostMorale;
        btnRecoverInjury.Owner.SetActive(injured);
        // Healing goes before morale when both apply, except under ad_plan 0, which allows both
        // buttons.
        btnVideo.Owner.SetActive(boost && !(injured && ABTest.ad_plan != 0));
        videoGourp1.SetActive(isMyTeam);
    }
}
