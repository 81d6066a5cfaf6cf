/*
 * Limits each career reward to one per match day by storing the career date on which it was taken.
 */
namespace HV;

public sealed partial class RegionalLeague
{
    /// <summary>Every match day brings each reward once.</summary>
    public bool HasReward(CareerReward reward) => !archive.RewardDays.TryGetValue((int)reward, out var day) || day != archive.CurrentDate;

    public void TakeReward(CareerReward reward) => Change(() => archive.RewardDays[(int)reward] = archive.CurrentDate);
}
