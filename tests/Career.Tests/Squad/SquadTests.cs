using Srv;
using static HV.Player;

namespace Career.Tests.Squad;

public sealed class SquadTests : IDisposable
{
    private const int Striker = 10;

    private readonly SavedGame game = new();
    private readonly SeasonDataLocalArchives career = LocalArchivesManager.GetMLArchive("career");
    private readonly TeamsData buyer, seller;

    public SquadTests()
    {
        career.Data.CurrentYear = 2030;
        career.Data.Playerdatabase.UseTransfer = true;
        buyer = career.TeamDataManager.GetTeamDataById(SmallCup.User)!;
        seller = career.TeamDataManager.GetTeamDataById(SmallCup.Opponent)!;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_sold_starter_is_followed_by_the_best_substitute_and_both_squads_last()
    {
        var sold = seller.Players[Striker];
        var role = sold.roleInTeam;
        var best = seller.Players.Skip(11).Max(p => p.Rating(role));
        sold.CoatNum = buyer.Players[3].CoatNum = 7;
        seller.RemovePlayer(sold);
        buyer.GainPlayer(sold, false);

        var follower = seller.Players.Single(p => p.roleInTeam == role);
        Assert.Equal(best, follower.Rating(role));
        Assert.Equal((buyer, UIRole.SUB), (sold.Team, sold.roleInTeam));
        Assert.Equal(buyer.Players.Count, buyer.Players.Select(Number).Distinct().Count());
        var squads = (buyer.PlayerOrder, seller.PlayerOrder);

        game.Restart();
        var teams = LocalArchivesManager.GetMLArchive("career").TeamDataManager;
        Assert.Equal(squads.Item1, teams.GetTeamDataById(buyer.id)!.PlayerOrder);
        Assert.Equal(squads.Item2, teams.GetTeamDataById(seller.id)!.PlayerOrder);
        Assert.Equal(follower.id, teams.GetTeamDataById(seller.id)!.Players.Single(p => p.roleInTeam == role).id);
    }

    [Fact]
    public void A_goalkeeper_plays_only_in_goal_however_well_he_passes()
    {
        var reserve = seller.Players.Skip(11).First(static player => player.position[0] == UIPosition.GK);
        Excel(reserve, 90);
        seller.RemovePlayer(seller.Players[Striker]);
        CheckGoal(seller);
        Excel(buyer.Players[0], 94);
        seller.RemovePlayer(reserve);
        buyer.GainPlayer(reserve, checkStarting: true);
        CheckGoal(buyer);

        static void Excel(ClubPlayer player, int ability)
        {
            var abilities = player.Attributes;
            abilities.Each().Fill(ability);
            player.Attributes = abilities;
        }

        static void CheckGoal(TeamsData team) =>
            Assert.All(team.Players.Take(11), static player => Assert.Equal(player.roleInTeam == UIRole.GK, player.position[0] == UIPosition.GK));
    }

    [Theory]
    [InlineData(PlayerState.OPTIMUM, PlayerState.OPTIMUM, false)]
    [InlineData(PlayerState.OPTIMUM, PlayerState.GOOD, true)]
    [InlineData(PlayerState.POOR, PlayerState.POOR, true)]
    public void Morale_is_offered_when_somebodys_form_can_rise(PlayerState ten, PlayerState eleventh, bool offered)
    {
        foreach (var player in buyer.Players) player.playerState = ten;
        buyer.Players[Striker].playerState = eleventh;
        Assert.Equal(offered, buyer.NeedBoostMorale);
        buyer.BoostPlayerState(maxLevel: false);
        Assert.False(buyer.NeedBoostMorale);
    }

    [Fact]
    public void Free_places_and_strangers_in_a_line_up_are_replaced_by_players_of_the_squad()
    {
        var left = seller.Players[0];
        seller.RemovePlayer(left);
        List<LineUpSlot> lineUp = [.. seller.formationInUse];
        lineUp[4] = lineUp[4] with { PlayerId = LineUpSlot.Free };
        seller.formationInUse = lineUp;
        CheckLineUp();
        seller.formationInUse = [.. lineUp.Select(slot => slot with { PlayerId = left.id })];
        CheckLineUp();

        void CheckLineUp()
        {
            Assert.Equal(11, seller.formationInUse.Select(slot => slot.PlayerId).Distinct().Count());
            Assert.All(seller.formationInUse, slot => Assert.Equal(slot.Role, seller.GetPlayerById(slot.PlayerId)!.roleInTeam));
        }
    }

    [Fact]
    public void Experience_makes_one_point_at_a_time_and_never_more_than_94()
    {
        var player = buyer.Players[Striker];
        player.AddExp(new PlayerExp());
        Assert.InRange(player.GetExp()!.Shot, 2000, 2999);
        (player.shot, player.dribble, player.volley) = (94, 60, 60);
        var before = player.GetExp()!;
        player.AddExp(new PlayerExp { Shot = 10_000, Dribble = 25_000 - before.Dribble, Volley = -1 - before.Volley });
        Assert.Equal((94, 61, 59), (player.shot, player.dribble, player.volley));
        Assert.Equal((15_000, 9999), (player.GetExp()!.Dribble, player.GetExp()!.Volley));
    }

    [Fact]
    public void A_made_player_is_the_same_after_a_restart()
    {
        var template = buyer.Players[Striker];
        var made = career.PlayerManager.CreateFakePlayer(template, 60, 24);
        var second = career.PlayerManager.CreateFakePlayer(made, 70, 20);
        Assert.Equal([300_000, 300_001], [made.id, second.id]);
        Assert.Equal((24, template.position[0]), (made.age, made.position[0]));
        Assert.InRange(made.Rating(), 59, 61);
        Assert.InRange(second.Rating(), 69, 71);
        buyer.GainPlayer(made, false);

        game.Restart();
        var again = LocalArchivesManager.GetMLArchive("career").TeamDataManager.GetTeamDataById(buyer.id)!.GetPlayerById(made.id)!;
        Assert.Equal((made.name.Value, made.Attributes, made.age, made.CoatNum), (again.name.Value, again.Attributes, again.age, again.CoatNum));
        Assert.Equal(made.Apperance.hair, again.Apperance.hair);
    }

    private static string Number(ClubPlayer player)
    {
        ClubPlayerDataConfigs.GetConfigByClubPlayer(player, out var number);
        return number;
    }
}
