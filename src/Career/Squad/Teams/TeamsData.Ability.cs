/*
 * Keeps the team's ability in its stored record and tells listeners whenever it is worked out
 * anew.
 */
namespace HV;

public partial class TeamsData
{
    private Action? OnAbilityChange;

    /// <summary>How good the starters are together.</summary>
    public override int Ability
    {
        get
        {
            // Zero means not worked out yet, so a first read may also call the listeners.
            if (Archives.Ablity == 0) UpdateAbility();
            return Archives.Ablity;
        }
    }

    public void UpdateAbility()
    {
        // Whole-number division: a sum of 885 gives 80. Fewer than eleven players are still
        // divided by eleven.
        Archives.Ablity = Players.Take(StarterCount).Sum(player => player.Rating()) / StarterCount;
        OnAbilityChange?.Invoke();
    }

    public void AddAbilityListener(Action action) => OnAbilityChange += action;
    public void RemoveAbilityListener(Action action) => OnAbilityChange -= action;
}
