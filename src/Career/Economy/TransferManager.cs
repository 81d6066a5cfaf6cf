/*
 * Keeps the list of clubs and moves players between the user's team and the computer's. Choosing a
 * team stores the club ids in the career and then swaps most of the squad for created players; the
 * released ones, like those sold later, pass through AIReceivePlayer, which draws a club from
 * Candidates by weight. The list is built by LoadClubs on first use or when a running career is
 * initialized, and OnRest drops it so that it is built anew.
 */
using Srv;

namespace HV;

/// <summary>The clubs that trade players, the modest squad with which the user begins, and his sales.</summary>
public sealed class TransferManager(RegionalLeague career, LocalArchives storer) : RegionalLeagueEventListener
{
    public const int minPlayerCount = 16, maxPlayerCount = 25;

    /// <summary>The rating of a new club's first eleven.</summary>
    public const int TeamInitialRating = 60;

    private const int FirstSquad = 18, Starters = 11, WeakestReserve = 55;
    private const int CloseAbility = 5, FairAbility = 15, FewClubs = 4;
    private const int HomeWeight = 3000, AbroadWeight = 1000, SmallSquadWeight = 10_000, SmallSquad = 19;

    private List<TeamsData>? clubs;

    public RegionalLeague RegionalLeague { get; } = career;

    /// <summary>In a fixed order. A save without a career builds them only when one begins.</summary>
    public List<TeamsData> allClubs => clubs ??= LoadClubs();

    private TeamsData UserTeam => RegionalLeague.UserTeam!;

    /// <summary>The club keeps a few players. The others go to clubs as strong as it was, and modest ones take their places.</summary>
    public void ReplaceInitialPlayers()
    {
        var team = UserTeam;
        // Read before ReplacePlayers, because the released players are matched to the strength of
        // the old squad. The released list is copied for the same reason: Except is lazy and would
        // otherwise read the new squad.
        var teamRating = team.Ability;
        var keep = MasterLeagueConfigs.Instance.GetRemainingPlayers(team);
        List<ClubPlayer> released = [.. team.Players.Except(keep)];
        team.ReplacePlayers(NewSquad(team, keep, Rng.Shared));
        foreach (var player in keep)
            if (player.roleInTeam == UIRole.SUB) team.MakeFirstString(player, keep);
        foreach (var player in released) AIReceivePlayer(player, teamRating);
        foreach (var player in team.Players) player.SetStartingSeason(RegionalLeague.SeasonYear);
    }

    /// <summary>Gives a player to a computer club of about this strength. Clubs of his nation and small squads come first.</summary>
    public TeamsData AIReceivePlayer(ClubPlayer player, int teamRating)
    {
        var draw = new WeightRandom<TeamsData>();
        foreach (var club in Candidates(teamRating))
        {
            // A small squad counts for more than nationality: at ability 70 a foreign club with 19
            // players weighs 11070, a home club with 20 only 3070.
            var forNation = club.Nation == player.nationality ? HomeWeight : AbroadWeight;
            draw.Add(forNation + (club.PlayerCount <= SmallSquad ? SmallSquadWeight : 0) + club.Ability, club);
        }
        var drawn = draw.GetRandom(Rng.Shared)!;
        drawn.GainPlayer(player, checkStarting: true);
        RegionalLeague.ScoutManager!.UpdatePlayerClubMap(player.id, drawn.id);
        return drawn;
    }

    /// <summary>Ask <see cref="GeneralScoutManager.CheckSellable"/> first.</summary>
    public void SellPlayer(ClubPlayer player)
    {
        // He leaves first, so the strength that guides the choice of his new club is read without
        // him. The income comes from Value and does not depend on which club is drawn.
        UserTeam.RemovePlayer(player);
        AIReceivePlayer(player, UserTeam.Ability);
        RegionalLeague.financialManager!.GainCoin(IncomeType.PlayerTransfer, PlayerFinancialHelper.Value(player));
        RegionalLeague.MasterLeagueLogEventManager!.LogReleasePlayer(player);
    }

    public void OnInitialize() => clubs = RegionalLeague.UserTeamId > 0 ? LoadClubs() : null;

    public void OnChooseTeam()
    {
        // From now on LoadClubs follows these stored ids and their order instead of the team
        // definitions. The user's club is among them; Candidates leaves it out.
        RegionalLeague.SetTransferArchive(new TransferArchive { AllTeams = { allClubs.Select(static club => club.id) } });
        ReplaceInitialPlayers();
    }

    public void OnRest()
    {
        // a stored team that isn't built would keep its squad
        RegionalLeague.TeamManager.LoadAllArchives();
        RegionalLeague.PlayerManager.Reset();
        RegionalLeague.TeamManager.Reset(resetPlayers: true);
        clubs = null;
        storer.MarkDirty();
    }

    public void OnUpdateRound() { }
    public void OnUpdateSeason() { }
    public void OnFinishSeason() { }
    public void OnMatchFinish(CupMatchBase match) { }

    private List<TeamsData> LoadClubs()
    {
        var teams = RegionalLeague.TeamManager;
        teams.LoadAllArchives();
        // An empty stored list counts as none. OfType also drops any null that the lookup returns
        // for an id.
        var ids = RegionalLeague.TransferArchive is { AllTeams: { Count: > 0 } stored }
            ? stored
            : TeamDataManager.AllProtos.Select(static team => team.id).Where(static id => TeamDataManager.GetTeamType(id) == TeamType.Club);
        return [.. ids.Select(teams.GetTeamDataById).OfType<TeamsData>()];
    }

    private List<ClubPlayer> NewSquad(TeamsData team, List<ClubPlayer> keep, Rng rng)
    {
        List<ClubPlayer> squad = [];
        // Places still held for kept players. With 3 of them, created players are added while the
        // squad is below 15; each kept player met adds one to the squad and frees one place, so
        // the total stops at 18. This relies on keep holding RemainingAmount players. The index i
        // is the place in the old squad, so those created for its first eleven get 60 and later
        // ones a draw from 55 up.
        var reserve = MasterLeagueConfigs.RemainingAmount;
        foreach (var (i, player) in team.Players.Index())
        {
            if (keep.Contains(player))
            {
                squad.Add(player);
                reserve--;
            }
            else if (squad.Count < FirstSquad - reserve)
            {
                var rating = i < Starters ? TeamInitialRating : rng.Range(WeakestReserve, TeamInitialRating);
                squad.Add(RegionalLeague.PlayerManager.CreateFakePlayer(player, rating, player.age));
            }
        }
        return squad;
    }

    private List<TeamsData> Candidates(int teamRating)
    {
        var others = allClubs.FindAll(club => club.id != RegionalLeague.UserTeamId);
        var withRoom = others.FindAll(static club => club.PlayerCount < maxPlayerCount);
        var close = withRoom.FindAll(club => Math.Abs(teamRating - club.Ability) <= CloseAbility);
        // For a rating of 70, five or more clubs from 65 to 75 are enough. With fewer, the clubs
        // from 55 to 64 and 76 to 85 are used instead. If there are none, the first club with room
        // takes him whatever its strength, and when all are full the smallest squad does, even
        // beyond maxPlayerCount.
        if (close.Count > FewClubs) return close;
        var fair = withRoom.FindAll(club => Math.Abs(teamRating - club.Ability) is > CloseAbility and <= FairAbility);
        return fair.Count > 0 ? fair : [withRoom.FirstOrDefault() ?? others.MinBy(static club => club.PlayerCount)!];
    }
}
