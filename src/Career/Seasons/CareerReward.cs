namespace HV;

/// <summary>What the windows of a career offer for a video. Stored in saves: never renumber.</summary>
public enum CareerReward { Coins, Healing, ScoutOffers, DoubleBonus, Morale, Stamina }
