using static HV.Player;

namespace HV;

public partial class TeamsData
{
    private const int GoodSpirits = 43, WorstForm = -100;

    /// <summary>Whether the user may lift the team's morale before the next match ends.</summary>
    public bool NeedBoostMorale => Archives.CanRestoreMorale
        && Players.Take(StarterCount).Sum(p => p.playerState == PlayerState.VERY_POOR ? WorstForm : (int)p.playerState + 1) < GoodSpirits;

    public bool NeedShowMoraleTip => Players.Take(StarterCount).Count(p => p.playerState == PlayerState.VERY_POOR) >= 2;

    public bool CanRestoreMorale => Archives.CanRestoreMorale;
    public bool CanRestoreStamina => Archives.CanRestoreStamina;

    public void BoostPlayerState(bool maxLevel)
    {
        foreach (var player in Players) player.BoostPlayerState(maxLevel);
        Archives.CanRestoreMorale = false;
    }

    public void RestoreStamina()
    {
        foreach (var player in Players) player.RestoreStamina();
        Archives.CanRestoreStamina = false;
    }
}
