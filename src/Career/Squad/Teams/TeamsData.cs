using Schema.Rules;
using Srv;

namespace HV;

/// <summary>A team inside one save.</summary>
public sealed partial class TeamsData : TeamsProto
{
    private readonly PlayerManager playerManager;
    private List<ClubPlayer> sortedById = [];

    /// <summary>Goes on from a stored record, unless the definition has other players by now.</summary>
    public TeamsData(TeamsProto definition, ClubTeamData? record, PlayerManager playerManager)
    {
        CopyForm(definition);
        this.playerManager = playerManager;
        if (record != null && !playerManager.UseTransfer && record.Players.Except(OriginalPlayers).Any()) record = null;
        Archives = record ?? NewRecord();
        PlayerOrder = [.. Archives.Players];
        Players = LoadPlayers();
        SortById();
        SetFormationFromArchive(Archives.FormationInUse);
    }

    public ClubTeamData Archives { get; }

    /// <summary>The ids of the squad in its order.</summary>
    public List<int> PlayerOrder { get; private set; }

    /// <summary>The squad: first the starters by role, then the substitutes.</summary>
    public List<ClubPlayer> Players { get; private set; }

    public override int PlayerCount => Players.Count;
    public override string RealName => TeamName.Value;

    public int HomeJersey
    {
        get => Archives.HomeJersey != 0 ? Archives.HomeJersey : KitIds.Home(id);
        set
        {
            Archives.HomeJersey = value;
            MarkDirty();
        }
    }

    public int AwayJersey
    {
        get => Archives.AwayJersey != 0 ? Archives.AwayJersey : KitIds.Away(id);
        set
        {
            Archives.AwayJersey = value;
            MarkDirty();
        }
    }

    public List<ClubPlayer> GetStarterAndBench() => [.. Players];
    public ClubPlayer? GetPlayerById(int playerId) => Players.Find(player => player.id == playerId);

    /// <summary>After a match: new forms, and morale and stamina may be restored once more.</summary>
    public void OnMatchFinish()
    {
        foreach (var player in Players) player.OnMatchFinish();
        Archives.CanRestoreMorale = Archives.CanRestoreStamina = true;
    }

    /// <param name="resetPlayers">Also brings back the squad and line-up of the definition.</param>
    public void Reset(bool resetPlayers)
    {
        Archives.CanRestoreMorale = Archives.CanRestoreStamina = true;
        if (resetPlayers)
        {
            PlayerOrder = [.. OriginalPlayers];
            Players = LoadPlayers();
            formationInUse = UsualLineUp();
            SortById();
        }
        foreach (var player in Players) player.Reset();
        SetInjuryValue(0, 0, 0);
    }

    private void MarkDirty() => playerManager.MarkArchiveDirty();

    private ClubTeamData NewRecord()
    {
        var record = new ClubTeamData { Id = id, CanRestoreMorale = true, CanRestoreStamina = true };
        record.Players.Add(OriginalPlayers);
        record.FormationInUse.Add(UsualLineUp().Select(Stored));
        MarkDirty();
        return record;
    }

    private List<ClubPlayer> LoadPlayers() => [.. PlayerOrder.Select(player => playerManager.LoadPlayersById(player, this)).OfType<ClubPlayer>()];

    private void SortById()
    {
        sortedById = [.. Players.OrderBy(player => player.id)];
        for (var i = 0; i < sortedById.Count; i++) sortedById[i].IdxInTeam = i;
    }
}
