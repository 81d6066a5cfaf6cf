namespace HV;

public sealed partial class League
{
    public List<int> Teams => [.. archive.Teams];

    /// <summary>The teams that a new career finds here, in the order in which they are shown. A draw mixes only <see cref="Teams"/>.</summary>
    public List<int> FirstTeams => IsBackedUp ? [.. archive.TeamsBackUp] : archive.Teams.Count > 0 ? Teams : [.. leagueProto.teams];

    private bool IsBackedUp => archive.TeamsBackUp.Count > 0 && archive.TeamsBackUp.Count == archive.Teams.Count;

    /// <summary>A league can't say by itself where the team goes that has to make room.</summary>
    public void ArrangeUserTeam(int id) => throw new InvalidOperationException("现在联赛为升降级规则，替换队伍需要考虑其他联赛。");

    /// <returns>The team that had to make room, -1 when the user's team played here already.</returns>
    public int ArrangeUserTeam(int id, bool replaceFromhead)
    {
        var replaced = archive.Teams.Contains(id) ? -1 : MakeRoomFor(id, replaceFromhead);
        helper.UserTeamData = TeamDataManager.GetTeamDataById(id);
        archive.UserTeamId = id;
        storer.MarkDirty();
        CalculateRank();
        return replaced;
    }

    /// <summary>Takes in a team that another level has put out, in the place of the user's team if that was here.</summary>
    /// <returns>The team that had to make room otherwise, or -1.</returns>
    public int ExcludeUserTeam(int userTeam, int replaced, bool replaceFromHead)
    {
        if (!archive.Teams.Contains(userTeam)) return MakeRoomFor(replaced, replaceFromHead);
        ReplaceTeam(userTeam, replaced);
        return -1;
    }

    public void ReplaceTeam(int src, int target)
    {
        for (var i = 0; i < archive.Teams.Count; i++)
            if (archive.Teams[i] == src) archive.Teams[i] = target;
        helper.ReplaceTeam(src, target);
        CalculateRank();
    }

    /// <summary>Pair by pair, as far as both lists go.</summary>
    public void ReplaceTeam(List<int> src, List<int> target)
    {
        foreach (var (leaving, coming) in src.Zip(target)) ReplaceTeam(leaving, coming);
    }

    public void BackUpTeams()
    {
        archive.TeamsBackUp.Clear();
        archive.TeamsBackUp.Add(archive.Teams);
    }

    /// <summary>Returns to the teams of the last season's end.</summary>
    public void RevertTeams()
    {
        if (!IsBackedUp) return;
        archive.Teams.Clear();
        archive.Teams.Add(archive.TeamsBackUp);
        storer.MarkDirty();
    }

    private int MakeRoomFor(int team, bool fromHead)
    {
        var order = FirstTeams;
        var replaced = fromHead ? archive.Teams.MinBy(order.IndexOf) : archive.Teams.MaxBy(order.IndexOf);
        ReplaceTeam(replaced, team);
        return replaced;
    }
}
