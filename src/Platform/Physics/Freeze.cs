namespace Platform;

/// <summary>What a body never changes by itself.</summary>
[Flags]
public enum Freeze { None = 0, X = 1, Y = 2, Z = 4, Tilt = 8 }
