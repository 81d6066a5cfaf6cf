using HV;
using Srv;

namespace Bench.Saves;

/// <summary>A master-league career of real size: 336 clubs with 22 players each.</summary>
internal static class BigCareer
{
    private const int Clubs = 336, PlayersPerClub = 22;

    public static SeasonDataLocalArchives Create(string name)
    {
        var career = LocalArchivesManager.GetMLArchive(name);
        for (var club = 0; club < Clubs; club++)
        {
            var team = new ClubTeamData { Id = 20101 + club, Ablity = 70, HomeJersey = 20101 + club };
            for (var i = 0; i < PlayersPerClub; i++)
            {
                var id = 2001 + club * PlayersPerClub + i;
                team.Players.Add(id);
                if (i < 11) team.FormationInUse.Add(new FormationData { PlayerId = id, Role = i });
                career.Data.Playerdatabase.Database[id] = Player(id, i, team.Id);
            }
            career.Data.Teamdatabase.Database[team.Id] = team;
        }
        return career;
    }

    private static ClubPlayerData Player(int id, int order, int team) => new()
    {
        Id = id,
        OrderInTeam = order,
        Team = team,
        CoatNumber = order + 1,
        StaminaConsumption = 300,
        StaticRating = 70,
        MatchCounter = 12,
        Experience = new PlayerExp { Balance = 2100, Reaction = 2200, Shot = 2300, Dribble = 2400, Shortpass = 2500, Velocity = 2600 },
    };
}
