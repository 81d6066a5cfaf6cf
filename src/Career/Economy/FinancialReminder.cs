namespace HV;

/// <summary>What the last match paid for its result and for its goals.</summary>
public readonly record struct FinancialReminder(int MatchBouns, int GoalBonus)
{
    public int Total => MatchBouns + GoalBonus;
}
