/*
 * Finds a cup's first edition and the rules that it names, and derives from their cells how many
 * teams enter the knock-out and how many rounds the cup takes.
 */
namespace ContentBuilder.World.Checks;

/// <summary>How many teams and rounds the game derives from a cup's rules and one of its editions.</summary>
internal sealed record CupShape(int KnockoutTeams, int Rounds)
{
    public static CupShape Of(GameTables tables, string cup)
    {
        var edition = tables.Read("gamedata/WorldCupGroups.csv").First(e => e[1] == cup);
        return Of(tables.Read("gamedata/CupRulesConfig.csv").First(r => r[0] == edition[2]), edition);
    }

    public static CupShape Of(List<string> rules, List<string> edition)
    {
        var groups = int.Parse(rules[1]);
        var size = edition[3].Split(',').Length;
        if (rules[17] == "ClubWorldCup") return new(4, 3);
        var groupRounds = groups == 1 ? 0 : rules[3] == "single" ? size - 1 : size * 2 - 2;
        var teams = groups == 1 ? size : groups * 2;
        // Six groups give 12 teams, and 13 rounds up to 16. The + 1 makes a power of two grow as
        // well: 8 becomes 16.
        if (rules[13] == "TopTwoAndBestOfThird") teams = (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)teams + 1);
        var steps = int.Log2(teams);
        // Sixteen teams take four steps, the last being the final with its own format. With three
        // group rounds and single matches that makes 3 + 3 * 1 + 1 = 7.
        return new(teams, groupRounds + (steps - 1) * Legs(rules[5]) + Legs(rules[6]));
    }

    private static int Legs(string format) => format == "oneMatch" ? 1 : 2;
}
