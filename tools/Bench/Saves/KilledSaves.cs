using HV;

namespace Bench.Saves;

/// <summary>Kills a program again and again while it saves, and proves that what it had finished is there: killed-saves [TIMES].</summary>
public sealed class KilledSaves : IBenchmark
{
    private const string Key = "tick", Career = "career";

    public string Name => "killed-saves";

    public void Run(string[] args)
    {
        if (args is ["saving", var folder]) SaveUntilKilled(folder);
        else Kill(args.Length > 0 ? int.Parse(args[0]) : 500);
    }

    private static void Kill(int times)
    {
        var folder = Directory.CreateTempSubdirectory("halvorine").FullName;
        var random = new Random(1);
        int lost = 0, saved = 0;
        for (var i = 0; i < times; i++)
        {
            var finished = RunAndKill(folder, random.Next(0, 300));
            SaveFolder.Open(folder);
            var found = Math.Min(EasySave.GetInt(Key), LocalArchivesManager.GetMLArchive(Career).Data.CurrentYear);
            if (found < finished) Console.WriteLine($"kill {i}: {finished} was finished, {found} came back");
            if (found < finished) lost++;
            saved += finished;
        }
        var damaged = Directory.GetFiles(folder, "*.damaged*", SearchOption.AllDirectories).Length;
        Console.WriteLine($"{times} kills, last finished save {saved / times} on average: {lost} lost, {damaged} damaged files");
        Directory.Delete(folder, true);
    }

    /// <summary>The number of the last save that the program called finished.</summary>
    private static int RunAndKill(string folder, int after)
    {
        using var program = OwnProgram.Start("killed-saves", "saving", folder);
        var last = int.Parse(program.StandardOutput.ReadLine()!);
        Thread.Sleep(after);
        program.Kill();
        while (program.StandardOutput.ReadLine() is { } line)
            if (line.EndsWith('.') && int.TryParse(line.TrimEnd('.'), out var n)) last = n;
        program.WaitForExit();
        return last;
    }

    private static void SaveUntilKilled(string folder)
    {
        SaveFolder.Open(folder);
        var career = LocalArchivesManager.MLArchives.GetValueOrDefault(Career) ?? BigCareer.Create(Career);
        var tick = EasySave.GetInt(Key);
        // the one file may have been written before the last kill, the other not
        Console.WriteLine(Math.Min(tick, career.Data.CurrentYear));
        while (true)
        {
            tick++;
            EasySave.SetInt(Key, tick);
            career.Data.CurrentYear = tick;
            career.MarkDirty();
            SaveFolder.Flush();
            Console.WriteLine($"{tick}."); // the point shows that the whole line arrived
        }
    }
}
