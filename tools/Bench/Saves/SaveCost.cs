using System.Diagnostics;
using HV;

namespace Bench.Saves;

/// <summary>What saving a career of real size costs the main thread, and how long it then takes beside it.</summary>
public sealed class SaveCost : IBenchmark
{
    private const int Rounds = 40;

    public string Name => "saves";

    public void Run(string[] args)
    {
        var folder = Directory.CreateTempSubdirectory("halvorine").FullName;
        SaveFolder.Open(folder);
        var career = BigCareer.Create("career");
        double best = double.MaxValue, worst = 0, written = double.MaxValue;
        for (var i = 0; i < Rounds; i++)
        {
            career.MarkDirty();
            var start = Stopwatch.GetTimestamp();
            LocalArchivesManager.CheckDirtyFlag();
            var main = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            SaveWriter.Finish(TimeSpan.FromMinutes(1));
            written = Math.Min(written, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            if (i < 3) continue; // the first ones compile
            best = Math.Min(best, main);
            worst = Math.Max(worst, main);
        }
        var cost = $"{best:0.0} ms of the main thread at best, {worst:0.0} at worst";
        Console.WriteLine($"A career of {new FileInfo(career.path).Length / 1024} KB: {cost}; on the disk after {written:0} ms");
        Directory.Delete(folder, true);
    }
}
