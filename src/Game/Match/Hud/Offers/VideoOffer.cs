namespace HV;

/// <summary>What a video is worth during a cutscene or a replay.</summary>
public enum VideoOffer { SkipMatch, RestoreStamina, BoostMorale }
