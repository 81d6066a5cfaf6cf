namespace Football;

/// <summary>A squad in line-up order, the starters first, with its formation.</summary>
internal sealed record TeamSetup(Profile[] Squad, int Starters, Place[] Formation);
