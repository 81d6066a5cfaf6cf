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
        Console.WriteLine("first, as at the start of the game:");
        Measure();
        List<(double Tables, double Teams)> again = [.. Enumerable.Range(0, Rounds).Select(_ => Load())];
        Console.WriteLine($"best of {Rounds} more: tables {again.Min(t => t.Tables):0} ms, teams {again.Min(t => t.Teams):0} ms");
        Directory.Delete(Device.DataFolder, true);
    }

    private static void Measure()
    {
        var (tables, teams) = Load();
        Console.WriteLine($"tables {tables:0} ms, teams {teams:0} ms: {PlayerManager.allProto.Count} players, {TeamDataManager.AllProtos.Count} teams");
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
}
