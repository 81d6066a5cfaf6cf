namespace HV;

public partial class TeamsData
{
    private const int HighestNumber = 99;

    /// <summary>Clubs and national teams have each number once, pools don't care.</summary>
    private const int LastPool = 999;

    /// <param name="checkStarting">Lets him start if he is better than a starter.</param>
    public void GainPlayer(ClubPlayer player, bool checkStarting)
    {
        Players.Add(player);
        SortById();
        GiveNumber(player);
        if (id > LastPool) player.CoatNum = CheckCoatNumValid(player, player.CoatNum);
        player.ChangeTeam(this);
        if (checkStarting) MakeFirstString(player, null);
        formationInUse = _formationInUse;
    }

    /// <summary>The player's new team takes him over by itself.</summary>
    public void RemovePlayer(ClubPlayer player)
    {
        var place = _formationInUse.FindIndex(slot => slot.PlayerId == player.id);
        if (place >= 0)
        {
            var role = _formationInUse[place].Role;
            _formationInUse[place] = new LineUpSlot(GetBestPlayerForPosition(role, true)?.id ?? LineUpSlot.Free, role);
        }
        GiveNumber(player);
        Players.Remove(player);
        sortedById.Remove(player);
        formationInUse = _formationInUse;
    }

    /// <summary>Gives the club another squad; its first players take the places of the line-up in turn.</summary>
    public void ReplacePlayers(List<ClubPlayer> players)
    {
        Players = players;
        SortById();
        foreach (var player in sortedById)
        {
            GiveNumber(player);
            player.ChangeTeam(this);
        }
        formationInUse = [.. _formationInUse.Zip(players, (slot, player) => slot with { PlayerId = player.id })];
    }

    public void SystemTeamGainPlayer(ClubPlayer player)
    {
        Players.Add(player);
        sortedById.Add(player);
        player.ChangeTeam(this);
        Archives.Players.Add(player.id);
        MarkDirty();
    }

    public void SystemTeamRemovePlayer(ClubPlayer player)
    {
        Players.Remove(player);
        sortedById.Remove(player);
        Archives.Players.Remove(player.id);
        MarkDirty();
    }

    /// <summary>The number, or the next one that no team-mate wears.</summary>
    public int CheckCoatNumValid(ClubPlayer player, int number)
    {
        var taken = Players.Where(other => other != player).Select(Number).ToHashSet();
        for (var tries = 0; tries < HighestNumber; tries++, number++)
        {
            if (number > HighestNumber) number = 1;
            if (!taken.Contains(number)) return number;
        }
        return number;
    }

    private static void GiveNumber(ClubPlayer player)
    {
        if (player.CoatNum == 0) player.CoatNum = Number(player);
    }

    /// <summary>Also of a player who wears the number of the squad table.</summary>
    private static int Number(ClubPlayer player)
    {
        ClubPlayerDataConfigs.GetConfigByClubPlayer(player, out var number);
        return IntUS.Parse(number);
    }
}
