using Srv;

namespace HV;

/// <summary>A player inside one save: his definition with form, fatigue, injuries and what he has learnt there.</summary>
public sealed partial class ClubPlayer : Player
{
    private readonly ClubPlayerData archives;
    private readonly PlayerManager playerManager;

    /// <summary>The record has its own, written only when the order is set.</summary>
    private int orderInTeam;

    /// <summary>Goes on from a stored record when it is of the same team.</summary>
    public ClubPlayer(Player definition, ClubPlayerData? record, TeamsData team, PlayerManager playerManager)
    {
        CopyForm(definition);
        this.playerManager = playerManager;
        Team = team;
        TeamId = team.id;
        archives = record ?? new ClubPlayerData();
        archives.Id = id;
        var isNew = record == null || record.Team != team.id;
        if (isNew) JoinAnew(team.id);
        orderInTeam = team.PlayerOrder.IndexOf(id);
        if (archives.DetailData != null) LoadDetailDataArchive(archives.DetailData);
        else if (playerManager.UseTransfer) archives.DetailData = NewDetail();
        if (isNew || archives.StaticRating == 0) archives.StaticRating = MainRating;
    }

    /// <summary>A player without a team.</summary>
    public ClubPlayer(Player definition, ClubPlayerData? record, PlayerManager playerManager)
    {
        CopyForm(definition);
        this.playerManager = playerManager;
        archives = record ?? new ClubPlayerData { Id = id };
        orderInTeam = archives.OrderInTeam;
    }

    /// <summary>His place among the team's players by id.</summary>
    public int IdxInTeam { get; set; }

    public int TeamId { get; set; }
    public TeamsData? Team { get; set; }

    /// <summary>His role in the line-up.</summary>
    public UIRole roleInTeam { get; set; } = UIRole.SUB;

    public int RedCard { get; set; }
    public int YellowCard { get; set; }

    /// <summary>Signed lately and not yet shown to the user.</summary>
    public bool IsNewPlayer { get; set; }

    public PlayerState playerState
    {
        get => (PlayerState)archives.PlayerState;
        set => archives.PlayerState = (int)value;
    }

    /// <summary>Stamina that matches have cost him.</summary>
    public int staminaConsumption
    {
        get => archives.StaminaConsumption;
        set => archives.StaminaConsumption = value;
    }

    public int currentStamina => stamina - staminaConsumption;

    public int OrderInTeam
    {
        get => orderInTeam;
        set
        {
            orderInTeam = archives.OrderInTeam = value;
            Save();
        }
    }

    public int CoatNum
    {
        get => archives.CoatNumber;
        set
        {
            archives.CoatNumber = value;
            Save();
        }
    }

    public int MatchCounter
    {
        get => archives.MatchCounter;
        set
        {
            archives.MatchCounter = value;
            Save();
        }
    }

    public override int age
    {
        get => archives.DetailData is { } detail ? playerManager.GetCurrentYear() - detail.YOB : base.age;
        set => base.age = value;
    }

    /// <summary>The name to show.</summary>
    public string RealName => name.isCustomName || IsGenerated || !ABTest.UseRealName || string.IsNullOrEmpty(realName) ? name.Value : realName;

    /// <summary>Made in this save; another save may have another player of his id.</summary>
    public bool IsGenerated => id >= PlayerManager.MinFakePlayerId;

    /// <summary>His rating when he came, or when it was last settled.</summary>
    public int StaticRating
    {
        get
        {
            if (archives.StaticRating <= -2) archives.StaticRating = MainRating;
            return archives.StaticRating;
        }
    }

    public int StartingSeason => archives.DetailData?.StartingSeason ?? 0;

    /// <summary>How good he is at his role, for a substitute at his main position.</summary>
    public int Rating() => Rating(roleInTeam);

    /// <summary>Not saved by itself.</summary>
    public void SetStartingSeason(int season)
    {
        if (archives.DetailData is { } detail) detail.StartingSeason = season;
    }

    /// <summary>Gives a generated player another name in this save; an empty one leaves him his own.</summary>
    public void Rename(string text)
    {
        if (text.Length == 0 || archives.DetailData is not { } detail) return;
        detail.Name = name.OrgValue = name.StrKey = text;
        Save();
    }

    public void ChangeTeam(TeamsData team)
    {
        Team = team;
        TeamId = team.id;
        JoinAnew(team.id);
        ClearCards();
        RecoverInjury();
        SetStartingSeason(0);
        Save();
    }

    public void Reset()
    {
        staminaConsumption = 0;
        ClearCards();
        RecoverInjury();
        Save();
    }

    /// <summary>After a match: no cards, a new form.</summary>
    public void OnMatchFinish()
    {
        ClearCards();
        RandomPlayerState();
    }

    internal ClubPlayerData Record => archives;

    private void Save() => playerManager.Save(archives);

    public void ClearCards() => RedCard = YellowCard = 0;

    private void JoinAnew(int team)
    {
        archives.Team = team;
        archives.StaminaConsumption = 0;
        archives.PlayerState = (int)DrawState(Rng.Shared);
    }

    private PlayerDetailData NewDetail()
    {
        var detail = new PlayerDetailData();
        FillDetailDataArchive(detail);
        detail.YOB += playerManager.YearsAhead;
        // The definition stays the source of his name, so that it follows the language and the user's edits.
        if (id < PlayerManager.MinFakePlayerId) detail.Name = "";
        return detail;
    }
}
