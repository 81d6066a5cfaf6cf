/*
 * Adds up a team's injury values from fatigue, finds injured players and decides when to warn the
 * user. The three values are stored, the two tip flags are not. With two players injured the
 * threshold is 100 + 20 * 2 = 140.
 */
namespace HV;

public partial class TeamsData
{
    private bool preMatchInjuredTip, FormationInjuredTip;

    public float SeriousInjuryValue => Archives.SeriousInjuryValue;
    public float InjuryValue => Archives.InjuryValue;
    public float SlightInjuryValue => Archives.SlightInjuryValue;

    /// <summary>A value above it injures a player; injured team-mates raise it.</summary>
    public float InjuryValueThreshold => 100 + 20 * Players.Count(player => player.IsInjury);

    /// <summary>Asked once before a match.</summary>
    public bool NeedShowPreMatchInjuredTip => Once(ref preMatchInjuredTip) && HasInjuredPlayer(false);

    /// <summary>Asked once in the line-up window.</summary>
    public bool NeedShowFormationInjuredTip => Once(ref FormationInjuredTip) && HasInjuredPlayer(false);

    public void AddInjuryValueFromFatigue(float value)
    {
        // Without exactly three rates nothing is added. They come slight first, while
        // SetInjuryValue takes serious first: rates 3, 2, 1 and a value of 10 add 10 serious, 20
        // normal and 30 slight.
        if (ABTest.LastFatigueToInjuryRate is not [var slight, var normal, var serious]) return;
        SetInjuryValue(SeriousInjuryValue + serious * value, InjuryValue + normal * value, SlightInjuryValue + slight * value);
    }

    public void SetInjuryValue(float serious, float injury, float slight)
    {
        (Archives.SeriousInjuryValue, Archives.InjuryValue, Archives.SlightInjuryValue) = (serious, injury, slight);
        MarkDirty();
    }

    public void CheckPlayerInjury(IMatchManager matchManager)
    {
        foreach (var player in Players) player.CheckInjuryRecover(matchManager);
    }

    /// <summary>
    /// Relies on the order of Players, where the starters come first.
    /// </summary>
    public bool HasInjuredPlayer(bool starter) => Players.Take(starter ? StarterCount : Players.Count).Any(player => player.IsInjury);

    /// <summary>Whether everybody injured can be replaced.</summary>
    public bool HasFitEleven => Players.Count(static player => !player.IsInjury) >= StarterCount;

    /// <summary>
    /// Lets both tips be asked for once more.
    /// </summary>
    public void ResetInjuredTip() => preMatchInjuredTip = FormationInjuredTip = false;

    /// <summary>
    /// True only on the first call, which sets the flag. A tip is therefore used up even if nobody
    /// was injured when it was asked for.
    /// </summary>
    private static bool Once(ref bool done) => !done && (done = true);
}
