using Srv;

namespace HV;

public sealed partial class RegionalLeague
{
    public ScoutArchive? ScoutArchive => archive.Scout;
    public FinancialArchive? FinancialArchive => archive.Financial;
    public TransferArchive? TransferArchive => archive.TransferArchive;
    public MasterLeagueLogEvent? LogEventArchive => archive.LogArchive;

    public void SetGeneralScoutArchive(ScoutArchive record) => Change(() => archive.Scout = record);
    public void SetFinancialArchive(FinancialArchive record) => Change(() => archive.Financial = record);
    public void SetTransferArchive(TransferArchive record) => Change(() => archive.TransferArchive = record);
    public void SetLogEventArchive(MasterLeagueLogEvent record) => Change(() => archive.LogArchive = record);

    /// <summary>Stand-in: a master league gets its listeners here, once, when it is loaded: development, log, account, transfers, scouts.</summary>
    internal void AddEconomy() { }

    /// <summary>Stand-in: the user's players learn from a match.</summary>
    partial void AddExperience(CupMatchBase.MatchSettlementData data);
}
