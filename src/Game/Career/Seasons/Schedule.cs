namespace HV;

/// <summary>One day of a calendar.</summary>
public sealed record Schedule(DateTime date);
