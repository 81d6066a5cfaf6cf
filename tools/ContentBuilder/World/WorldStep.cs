using ContentBuilder.World.Tables;

namespace ContentBuilder.World;

/// <summary>Makes the tables of the football world: teams, players, competitions and their names.</summary>
public sealed class WorldStep : IStep
{
    public string Name => "World";

    public IReadOnlyList<string> Reads => ["Content/Assets/GameData/excels/gamedata/PlayersGenerater", "src/Schema/Rules"];

    public void Run(string target, string content) => Write(FootballWorld.Instance, target);

    public static void Write(FootballWorld world, string target)
    {
        var folder = Path.Combine(target, "Assets/GameData/excels");
        TeamTables.Write(world, folder);
        PlayerFile.Write(world, folder);
        CompetitionTables.Write(world, folder);
        TextTable.Write(world, folder);
    }
}
