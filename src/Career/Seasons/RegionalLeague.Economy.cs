/*
 * Gives a master league its economy: player development, event log, finances, transfers and
 * scouting. AddEconomy builds the managers in a fixed order and registers them as listeners of the
 * career, while their records stay in the career's archive and are replaced through the setters
 * here. After a match, OnMatchFinish calls AddExperience, which passes the user's players on to
 * the development manager.
 */
using Srv;

namespace HV;

public sealed partial class RegionalLeague
{
    /// <summary>Who was on the pitch for longer, in seconds of the match's clock, has learnt from it.</summary>
    private const int LearningTime = 900;

    /// <summary>
    /// AddEconomy sets this and registers it as a listener even while ABTest.PlayerDevelopment is
    /// off; the switch only hides it behind the property.
    /// </summary>
    private PlayerDevelopment? playerDevelopment;

    /// <summary>Null while players don't develop. This and the other four are null outside a master league.</summary>
    public PlayerDevelopment? PlayerDevelopmentManager => ABTest.PlayerDevelopment ? playerDevelopment : null;

    public MasterLeagueLogEventManager? MasterLeagueLogEventManager { get; private set; }
    public FinancialManager? financialManager { get; private set; }
    public TransferManager? TransferManager { get; private set; }
    public GeneralScoutManager? ScoutManager { get; private set; }

    public ScoutArchive? ScoutArchive => archive.Scout;
    public FinancialArchive? FinancialArchive => archive.Financial;
    public TransferArchive? TransferArchive => archive.TransferArchive;
    public MasterLeagueLogEvent? LogEventArchive => archive.LogArchive;

    /// <summary>
    /// The getters above read the archive at each call, so no copy of a record has to be kept in
    /// step here.
    /// </summary>
    public void SetGeneralScoutArchive(ScoutArchive record) => Change(() => archive.Scout = record);
    public void SetFinancialArchive(FinancialArchive record) => Change(() => archive.Financial = record);
    public void SetTransferArchive(TransferArchive record) => Change(() => archive.TransferArchive = record);
    public void SetLogEventArchive(MasterLeagueLogEvent record) => Change(() => archive.LogArchive = record);

    /// <summary>
    /// The assignment is evaluated first, so the property already holds the manager when
    /// AddListener runs.
    /// </summary>
    public void SetMasterLeagueLogEventManager(MasterLeagueLogEventManager manager) => AddListener(MasterLeagueLogEventManager = manager);
    public void SetFinancialManager(FinancialManager manager) => AddListener(financialManager = manager);
    public void SetTransferManager(TransferManager manager) => AddListener(TransferManager = manager);
    public void SetScoutManager(GeneralScoutManager manager) => AddListener(ScoutManager = manager);

    /// <summary>The order counts: the log exists before the first incomes, and the scout's first offer sees the new squad.</summary>
    internal void AddEconomy()
    {
        // NeedPatching has to be asked before MarkApplied, which runs whether or not the squads
        // were patched. Both come before the first manager is built.
        if (PlayerDevelopmentPatch.NeedPatching(archive)) PlayerDevelopmentPatch.HandleTeamArchives(archive.Teamdatabase.Database);
        PlayerDevelopmentPatch.MarkApplied(archive);
        AddListener(playerDevelopment = new PlayerDevelopment(this));
        SetMasterLeagueLogEventManager(new MasterLeagueLogEventManager(this, storer));
        // Each constructor receives this career before its own property is set: this one can find
        // the log manager, but TransferManager and ScoutManager are still null.
        SetFinancialManager(new FinancialManager(this, new FinancialConfig(), storer));
        SetTransferManager(new TransferManager(this, storer));
        SetScoutManager(new GeneralScoutManager(this, storer));
    }

    /// <summary>The user's players learn from a match.</summary>
    private void AddExperience(CupMatchBase.MatchSettlementData data)
    {
        if (PlayerDevelopmentManager is not { } development || data.inGamePlayers == null) return;
        var inLeague = data.match.Type == CupMatchBase.MatchType.LEAGUE;
        // Both sides are joined and the user's players picked by club. One with exactly 900
        // seconds counts as not having played long enough, yet is still passed to AddExp, with
        // false.
        foreach (var player in data.inGamePlayers.SelectMany(static side => side).Where(player => player.clubPlayer.TeamId == data.match.UserTeamId))
            development.AddExp(player.clubPlayer, player.playingTime > LearningTime, GetLeagueMatchCount(), recordPlayerExp: true, inLeague);
        // Once is enough, after all players have their experience; it is not reached when
        // development is off or no players were recorded.
        UserTeam?.UpdateAbility();
    }
}
