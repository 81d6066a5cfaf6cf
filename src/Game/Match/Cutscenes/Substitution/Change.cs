namespace HV;

/// <summary>One substitution.</summary>
internal sealed record Change(InGamePlayer Leaving, InGamePlayer Entering);
