namespace HV;

/// <summary>Stored in saves: never renumber.</summary>
public enum IncomeType { Sponsorship, Membership, Advertisement, MatchBonus, SeasonBonus, PlayerTransfer, RewardVideo, Count }
