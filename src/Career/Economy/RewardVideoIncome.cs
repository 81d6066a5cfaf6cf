namespace HV;

/// <summary>What a video was watched for. The season log keeps these numbers.</summary>
public enum RewardVideoIncome { None = 0, FreeCoin = 1000, DoubleMatchBonus = 1001 }
