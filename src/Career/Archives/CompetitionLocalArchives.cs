namespace HV;

/// <summary>A career file with players and teams of its own.</summary>
public abstract class CompetitionLocalArchives(string fileName, ArchiveType type) : LocalArchives(fileName, type)
{
    private PlayerManager? playerManager;
    private TeamDataManager? teamDataManager;

    /// <summary>Shared by all competitions of the file, like the teams.</summary>
    public PlayerManager PlayerManager => playerManager ??= MakePlayerManager();
    public TeamDataManager TeamDataManager => teamDataManager ??= MakeTeamDataManager(PlayerManager);

    protected abstract PlayerManager MakePlayerManager();
    protected abstract TeamDataManager MakeTeamDataManager(PlayerManager players);
}
