namespace HV;

/// <summary>The kinds of competitions.</summary>
public enum MatchManagerType { FACup, League, Friendly }
