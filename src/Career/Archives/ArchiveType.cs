namespace HV;

/// <summary>The kinds of career files; the names are also their folders.</summary>
public enum ArchiveType { Friendly, Club, ML, National, Static, SimpleClub }
