using System.Diagnostics;
using HV;

namespace Bench.World;

/// <summary>What the start of the game takes for the football world: all tables with players and teams, then every team with its squad.</summary>
public sealed class WorldLoad : IBenchmark
{
    private const int Rounds = 10;

    public string Name => "world-load";

    public void Run(string[] args)
    {
        Device.DataFolder = Directory.CreateTempSubdirectory("halvorine").FullName;
        var first = Load();
        Console.WriteLine($"{PlayerManager.allProto.Count} players and {TeamDataManager.AllProtos.Count} teams");
        Console.WriteLine($"first, as at the start of the game: tables {first.Tables:0} ms, teams {first.Teams:0} ms");
        List<(double Tables, double Teams)> again = [.. Enumerable.Range(0, Rounds).Select(_ => Load())];
        Console.WriteLine($"best of {Rounds} more: tables {again.Min(t => t.Tables):0} ms, teams {again.Min(t => t.Teams):0} ms");
        Console.WriteLine($"experience for every player after a match: {Enumerable.Range(0, Rounds).Min(_ => Learn()):0.0} ms");
        Directory.Delete(Device.DataFolder, true);
    }

    private static (double Tables, double Teams) Load()
    {
        Loop.Reset();
        new SceneObject("settings").Add<PlayerSetting>();
        var start = Stopwatch.GetTimestamp();
        GameData.Load(true);
        var tables = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        start = Stopwatch.GetTimestamp();
        _ = FriendlyMatchManager.Instance;
        return (tables, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    private static double Learn()
    {
        var start = Stopwatch.GetTimestamp();
        foreach (var player in FriendlyMatchManager.Instance.LeaguePlayerManager.TeamPlayers.Values) player.AddExp(player.ConvertRatingValue2Exp(.05f));
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
