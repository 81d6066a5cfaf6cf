namespace HV;

/// <summary>What an advert earned, in millionths of the currency.</summary>
public sealed record PaidEvent(long Micros, string Currency, PaidPrecision Precision = PaidPrecision.Estimated);

public enum PaidPrecision { Unknown, Estimated, Precise }
