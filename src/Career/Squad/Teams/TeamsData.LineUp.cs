using Srv;

namespace HV;

public partial class TeamsData
{
    private const int StarterCount = 11;

    private List<LineUpSlot> _formationInUse = [];

    /// <summary>The line-up from before the match that is being played; null between matches.</summary>
    private List<LineUpSlot>? OrgFormation;

    /// <summary>The line-up. Setting it fills free places and puts the squad in its order; a line-up with a stranger gives way to the usual one.</summary>
    public List<LineUpSlot> formationInUse
    {
        get => _formationInUse;
        set
        {
            var wasSet = _formationInUse.Count > 0;
            _formationInUse = Complete(value);
            Archives.FormationInUse.Clear();
            Archives.FormationInUse.Add((OrgFormation ?? _formationInUse).Select(Stored));
            OrderSquad();
            MarkDirty();
            if (wasSet) UpdateAbility();
        }
    }

    /// <summary>The line-up as the match engine wants it.</summary>
    public Formation Formation
    {
        get
        {
            var formation = new Formation();
            List<UIRole> roles = [.. _formationInUse.Select(slot => slot.Role)];
            formation.Entrys.AddRange(roles.Select(role => FormationTool.ConvertUIRoleToAIRole(role, roles)));
            return formation;
        }
    }

    /// <summary>The line-up as it stands now, in new records.</summary>
    public IEnumerable<FormationData> LineUpRecords => _formationInUse.Select(Stored);

    /// <summary>Changes from now on are for one match: the save keeps the present line-up, however the game ends.</summary>
    public void BeginMatchLineUp() => OrgFormation ??= [.. _formationInUse];

    /// <summary>Goes back to the line-up from before the match; a second call does nothing.</summary>
    public void EndMatchLineUp()
    {
        if (OrgFormation is not { } before) return;
        OrgFormation = null;
        formationInUse = before;
    }

    /// <summary>Takes over a stored line-up. Older ones with roles that no longer exist give way to the usual one.</summary>
    public void SetFormationFromArchive(IReadOnlyCollection<FormationData> stored)
    {
        var old = Archives.FormationInUse.Any(slot => (UIRole)slot.Role is UIRole.LF or UIRole.CF or UIRole.RF);
        if (old) Log.Warn($"invaild formation {id}");
        formationInUse = old ? UsualLineUp() : [.. stored.Select(slot => new LineUpSlot(slot.PlayerId, (UIRole)slot.Role))];
    }

    /// <summary>Puts a player in the place of another; one of them has a place.</summary>
    public void SwitchPlayer(int src, int target)
    {
        if (!Replace(src, target)) Replace(target, src);
        formationInUse = _formationInUse;
    }

    /// <summary>Gives a player the place where he is best, if he is better than the one who has it.</summary>
    public void MakeFirstString(ClubPlayer player, IReadOnlyCollection<ClubPlayer>? skip)
    {
        int chosen = -1, best = 0;
        for (var i = 0; i < _formationInUse.Count; i++)
        {
            var slot = _formationInUse[i];
            if (skip != null && skip.Any(other => other.id == slot.PlayerId)) continue;
            var rating = player.Rating(slot.Role);
            if (!player.Suits(slot.Role) || rating <= best || rating <= Players[i].Rating()) continue;
            (chosen, best) = (i, rating);
        }
        if (chosen < 0) return;
        _formationInUse[chosen] = _formationInUse[chosen] with { PlayerId = player.id };
        formationInUse = _formationInUse;
    }

    /// <summary>Gives each of the first eleven who shares his role, or has none, the nearest free one.</summary>
    public void GiveStartersRoles()
    {
        List<LineUpSlot> lineUp = [];
        List<ClubPlayer> without = [];
        foreach (var player in Players.Take(StarterCount))
        {
            if (player.roleInTeam is < UIRole.GK or >= UIRole.SUB || lineUp.Exists(slot => slot.Role == player.roleInTeam)) without.Add(player);
            else lineUp.Add(new LineUpSlot(player.id, player.roleInTeam));
        }
        if (without.Count == 0) return;
        foreach (var player in without)
        {
            var role = FormationTool.NearestFreeRole(player.roleInTeam, player.position[0], lineUp.Select(slot => slot.Role));
            lineUp.Add(new LineUpSlot(player.id, role));
        }
        formationInUse = [.. lineUp.OrderBy(slot => slot.Role)];
    }

    /// <summary>The last of the squad who has no place; the last of all when everybody has one.</summary>
    public int GetSubsPlayer(IReadOnlyCollection<LineUpSlot> lineUp) =>
        (Players.FindLast(player => lineUp.All(slot => slot.PlayerId != player.id)) ?? Players[^1]).id;

    /// <summary>The best player for a role, the last one of equals; null when nobody can fill it.</summary>
    public ClubPlayer? GetBestPlayerForPosition(UIRole role, bool onlySubs) =>
        Players.Skip(onlySubs ? StarterCount : 0).Reverse().Where(player => player.Rating(role) >= 1).MaxBy(player => player.Aptitude(role));

    private List<LineUpSlot> UsualLineUp() => [.. formation[0]];

    private static FormationData Stored(LineUpSlot slot) => new() { PlayerId = slot.PlayerId, Role = (int)slot.Role };

    private bool Replace(int player, int by)
    {
        var i = _formationInUse.FindIndex(slot => slot.PlayerId == player);
        if (i >= 0) _formationInUse[i] = _formationInUse[i] with { PlayerId = by };
        return i >= 0;
    }

    private List<LineUpSlot> Complete(List<LineUpSlot> lineUp)
    {
        if (lineUp.Exists(slot => slot.PlayerId != LineUpSlot.Free && GetPlayerById(slot.PlayerId) == null))
        {
            // Players of the usual line-up may have left as well.
            lineUp = [.. UsualLineUp().Select(slot => GetPlayerById(slot.PlayerId) != null ? slot : slot with { PlayerId = LineUpSlot.Free })];
        }
        for (var i = 0; i < lineUp.Count; i++)
            if (lineUp[i].PlayerId == LineUpSlot.Free) lineUp[i] = lineUp[i] with { PlayerId = GetSubsPlayer(lineUp) };
        return lineUp;
    }

    private void OrderSquad()
    {
        foreach (var player in Players)
        {
            var place = _formationInUse.FindIndex(slot => slot.PlayerId == player.id);
            player.roleInTeam = place >= 0 ? _formationInUse[place].Role : UIRole.SUB;
        }
        List<ClubPlayer> ordered = [.. Players.OrderBy(player => player.roleInTeam)];
        Players.Clear();
        Players.AddRange(ordered);
        PlayerOrder = [.. Players.Select(player => player.id)];
        Archives.Players.Clear();
        Archives.Players.Add(PlayerOrder);
    }
}
