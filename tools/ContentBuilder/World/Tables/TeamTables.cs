using ContentBuilder.World.Kits;
using ContentBuilder.World.Squads;
using HV;

namespace ContentBuilder.World.Tables;

/// <summary>Teams, their squads and their kits.</summary>
internal static class TeamTables
{
    public static void Write(FootballWorld world, string folder)
    {
        CsvFile.Write(Path.Combine(folder, "gamedata/Teams.csv"),
            "id,name,flag,short,nation,city,continent,realName,realShort,zone,ability",
            world.Teams.Select(TeamRow));
        CsvFile.Write(Path.Combine(folder, "gamedata/ClubPlayer.csv"),
            "team,player,number,glove,role",
            world.Teams.SelectMany(team => team.Squad.Select(place => SquadRow(team, place))));
        foreach (var team in world.Playing)
            foreach (var kit in Wardrobe.For(team))
                WriteKit(kit, folder);
    }

    private static object[] TeamRow(Team t) =>
        [t.Id, t.Key, t.Badge, t.Short, t.Nation, t.City, t.Continent, t.Key, t.Short, t.Zone, t.Ability];

    private static object[] SquadRow(Team team, SquadPlace place) =>
    [
        team.Id, place.Player.Id,
        $"{(team.Colours is { First.IsLight: true } ? "black" : "white")}/{place.Number}",
        place.Player.Position == UIPosition.GK ? $"glove_{place.Player.Id % 4 + 1}" : "",
        place.Role,
    ];

    private static void WriteKit(Kit kit, string folder)
    {
        var shirt = kit.Outfield;
        CsvFile.Write(Path.Combine(folder, $"teamAvatar/{kit.Id}.csv"), null,
            [[$"{shirt.Shirt1}|{shirt.Shorts1}"], KitRow(1, kit, kit.Goalkeeper), KitRow(2, kit, kit.Outfield)]);
    }

    private static object[] KitRow(int number, Kit kit, Outfit o)
    {
        var maker = $"maker_{kit.Maker}";
        return
        [
            number,
            $"jersey_up_white{(int)o.Shirt}|{o.Shirt1}|{o.Shirt2}",
            $"jersey_down_white{(int)o.Shorts}|{o.Shorts1}|{o.Shorts2}",
            $"sock_white{(int)o.Socks}|{o.Socks1}|{o.Socks2}",
            1, "true", kit.Badge, "", maker,
            SmallLogo(maker, o.Socks1, o.Socks2), SmallLogo(maker, o.Shorts1, o.Shorts2), Logo(maker, o.Shirt == ShirtDesign.Sleeves ? o.Shirt2 : o.Shirt1),
        ];
    }

    /// <summary>In the second colour where that is seen: a small black mark on bright cloth looks like dirt.</summary>
    private static string SmallLogo(string name, Rgb cloth, Rgb trim)
    {
        const float seen = 25;
        return trim.Contrast(cloth) < seen ? Logo(name, cloth) : $"{name}|{trim}";
    }

    /// <summary>White on dark cloth, black on light cloth.</summary>
    private static string Logo(string name, Rgb cloth) => $"{name}|{(cloth.IsLight ? "24,24,28" : "246,246,246")}";
}
