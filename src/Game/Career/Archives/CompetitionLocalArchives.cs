namespace HV;

/// <summary>A career file with players and teams of its own.</summary>
public abstract class CompetitionLocalArchives(string fileName, ArchiveType type) : LocalArchives(fileName, type);
