namespace HV;

/// <summary>Labels revenue; the names are part of stored keys and of events.</summary>
public enum AdFormat { Banner, Rewarded, Interstitial, AppOpen, Count }
