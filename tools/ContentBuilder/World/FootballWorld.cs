using ContentBuilder.World.Competitions;
using ContentBuilder.World.Kits;
using ContentBuilder.World.Squads;

namespace ContentBuilder.World;

/// <summary>All teams, players and competitions, drawn once and the same on every machine.</summary>
public sealed class FootballWorld
{
    /// <summary>Pools of the game: players who retired, and players whom clubs may sign.</summary>
    private const int Retired = 150, Market = 151;

    /// <summary>Plays for a user whose country has no national team.</summary>
    private const int Guests = 19999;

    public FootballWorld()
    {
        var clubs = LeagueNation.All.SelectMany(n => n.Clubs).AsParallel().AsOrdered().Select(OfClub).ToArray();
        var national = new NationalSquads(clubs.SelectMany(t => t.Squad).Select(p => p.Player));
        Teams =
        [
            Pool(Retired, "Retired Players", Pools.Fillers(1)),
            Pool(Market, "Free Agents", [.. Pools.Fillers(12), .. Pools.FreeAgents()]),
            .. Nation.All.Select(n => OfNation(n, n.MenId, n.Name, national.Men(n))),
            .. Nation.All.Where(n => n.WomenId > 0).OrderBy(n => n.WomenId).Select(n => OfNation(n, n.WomenId, n.Name + "_W", NationalSquads.Women(n))),
            GuestEleven(),
            .. clubs,
        ];
        Players = [.. Teams.SelectMany(t => t.Squad).Select(p => p.Player).DistinctBy(p => p.Id).OrderBy(p => p.Id)];
        Cups = [.. ClubCups.All(), .. NationalCups.All()];
    }

    /// <summary>The world that all steps share.</summary>
    public static FootballWorld Instance => field ??= new();

    public IReadOnlyList<Team> Teams { get; }
    public IReadOnlyList<Footballer> Players { get; }
    public IReadOnlyList<Cup> Cups { get; }

    /// <summary>Teams that play, and so need kits and a badge.</summary>
    public IEnumerable<Team> Playing => Teams.Where(t => t.Colours is not null);

    private static Team OfClub(Club c) => new(
        c.Id, c.Name, $"badge_{c.Id}", c.Short, c.Home.Name, c.Town, c.Home.Nation.Continent, c.Home.Nation.Zone,
        c.Colours, c.Shirt, ClubSquads.For(c));

    private static Team OfNation(Nation n, int id, string key, IReadOnlyList<SquadPlace> squad) => new(
        id, key, n.Name, n.Short, key, "", n.Continent, n.Zone, n.Colours, n.Shirt, squad)
    { FirstKit = n.FirstKit, SecondKit = n.SecondKit };

    private static Team GuestEleven() => new(
        Guests, "World Guests", "guests", "WOR", "Guests", "", "World", "World",
        TeamColours.Parse("violet white gold"), ShirtDesign.Sash, Pools.Guests());

    private static Team Pool(int id, string key, IReadOnlyList<SquadPlace> squad) =>
        new(id, key, "guests", "", "Pool", "", "World", "World", null, ShirtDesign.Plain, squad);
}
