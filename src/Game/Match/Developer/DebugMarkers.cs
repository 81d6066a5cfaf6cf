namespace HV;

/// <summary>Marks a match whose passes a developer looks at.</summary>
public sealed class DebugPass : Component;

/// <summary>Marks a match whose positions a developer looks at.</summary>
public sealed class DebugPositions : Component;
