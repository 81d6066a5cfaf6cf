using static HV.ClubPlayer;

namespace HV;

/// <summary>A team during a match: how close it is to its next injuries.</summary>
public sealed class InGameTeamData(TeamsData data)
{
    /// <summary>Outside a career injuries come earlier.</summary>
    private const int LowerThreshold = 20;

    public TeamsData team { get; } = data;
    public float SeriousInjuryValue { get; set; } = data.SeriousInjuryValue;
    public float InjuryValue { get; set; } = data.InjuryValue;
    public float SlightInjuryValue { get; set; } = data.SlightInjuryValue;

    public static float Threshold(TeamsData team, IMatchManager matchManager) =>
        team.InjuryValueThreshold - (matchManager.RegionalLeague == null ? LowerThreshold : 0);

    public void AddInjuryValue(float value)
    {
        SeriousInjuryValue += value;
        InjuryValue += value;
        SlightInjuryValue += value;
    }

    /// <summary>The worst injury that is due takes its threshold from its value.</summary>
    public void OnPlayerInjured(ClubPlayer clubPlayer, IMatchManager matchManager)
    {
        var threshold = Threshold(team, matchManager);
        clubPlayer.OnInjury(TakeDue(threshold), matchManager);
    }

    private InjuryType TakeDue(float threshold)
    {
        if (SeriousInjuryValue > threshold)
        {
            SeriousInjuryValue -= threshold;
            return InjuryType.Serious;
        }
        if (InjuryValue > threshold)
        {
            InjuryValue -= threshold;
            return InjuryType.Injury;
        }
        SlightInjuryValue -= threshold;
        return InjuryType.Slight;
    }
}
