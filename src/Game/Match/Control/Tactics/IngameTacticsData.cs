namespace HV;

/// <summary>What the line-up must know of a match in progress.</summary>
public sealed class IngameTacticsData
{
    /// <summary>So many players a team may change in a match.</summary>
    public const int limit = 5;

    /// <summary>The share of his stamina that the restore gives each man back.</summary>
    private const float Restored = .3f;

    private bool needShowEnergyEffct;

    /// <summary>By database id.</summary>
    public Dictionary<int, InGamePlayer> inGamePlayers { get; } = [];

    public int UserSubstitutionsCounter { get; set; }

    /// <summary>Asked to leave and to come on; they wait for the next dead ball.</summary>
    public HashSet<int> UserPendingOutPlayer { get; } = [];
    public HashSet<int> UserPendingInPlayer { get; } = [];

    /// <summary>The same while the line-up is open, with what the user has arranged there.</summary>
    public PlannedChanges UserChanges => field ??= new PlannedChanges(this);

    public int OppSubstitutionsCounter { get; set; }
    public HashSet<int> OppPendingOutPlayer { get; } = [];

    /// <summary>Proposed to the user, who has not agreed.</summary>
    public List<(int Out, int In)> toBeConfirmedMsg { get; } = [];

    /// <summary>0 home, 1 away.</summary>
    public int userTeamId { get; set; }

    /// <summary>Once in a match.</summary>
    public bool canRestoreStamina { get; internal set; } = true;

    private IEnumerable<InGamePlayer> UsersPlayers => inGamePlayers.Values.Where(player => player.aiMatchTeamId == userTeamId);

    /// <summary>The user's team gets its breath back; a second call does nothing.</summary>
    public void RestoreStamina()
    {
        if (!canRestoreStamina) return;
        SoccerMatchAI.RestoreStamina(Restored);
        foreach (var player in UsersPlayers) player.ingameFatigues = MathF.Max(player.ingameFatigues - Restored, 0);
        canRestoreStamina = false;
        needShowEnergyEffct = true;
    }

    /// <summary>Shows a restore on the pitch; false when none waits to be shown.</summary>
    public bool CheckShowEnergyEffct()
    {
        if (!needShowEnergyEffct) return false;
        needShowEnergyEffct = false;
        foreach (var player in UsersPlayers)
            if (player.playerBoneHolder is { Owner.Active: true } model) model.Get<PlayerRender>()!.ShowEnergyEffct();
        return true;
    }
}
