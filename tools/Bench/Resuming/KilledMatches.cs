namespace Bench.Resuming;

/// <summary>
/// Kills the game twenty times in a cup tie and a career match, and proves that each time the menu offers the match,
/// that it goes on as it stood, and that it is settled once: killed-matches [cup|career].
/// </summary>
public sealed class KilledMatches : IBenchmark
{
    private const int LongestDelay = 60;

    private readonly Random random = new();
    private int kills, faults;

    public string Name => "killed-matches";

    public void Run(string[] args)
    {
        if (args is ["playing", var folder, var kind, var life])
        {
            new KilledGame(folder, kind).Live(int.Parse(life));
            return;
        }
        foreach (var each in args.Length > 0 ? args : [Moment.Cup, Moment.Career]) Play(each);
        Console.WriteLine($"{kills} kills in the middle of a match, {faults} faults");
        if (faults > 0) throw new InvalidOperationException("Not every match went on as it stood.");
    }

    /// <summary>One life of the game for each moment, one that is killed at the final statistics, and two that only look at the result.</summary>
    private void Play(string kind)
    {
        var folder = Directory.CreateTempSubdirectory("halvorine").FullName;
        var moments = Moment.Of(kind);
        var before = Live(folder, kind, 0);
        for (var life = 1; life <= moments.Length; life++)
        {
            var now = Live(folder, kind, life);
            kills++;
            Tell($"{kind}, {moments[life - 1].Name}: goes on at {now.Resumed}", now.DifferencesFrom(before));
            before = now;
        }
        for (var look = 1; look <= 2; look++)
        {
            var after = Live(folder, kind, moments.Length + look);
            var same = after.Result != null && after.Result == before.Result;
            Tell($"{kind}, start {look} after the settlement: {after.Result}", [.. after.Errors, .. same ? [] : (string[])[$"was {before.Result}"]]);
        }
        Directory.Delete(folder, recursive: true);
    }

    private LifeReport Live(string folder, string kind, int life)
    {
        using var program = OwnProgram.Start(Name, "playing", folder, kind, $"{life}");
        List<string> lines = [];
        while (program.StandardOutput.ReadLine() is { } line && line != LifeReport.Ready) lines.Add(line);
        // it plays on meanwhile, and may be in the middle of a write
        Thread.Sleep(random.Next(LongestDelay));
        var ended = program.HasExited;
        program.Kill();
        lines.AddRange(program.StandardOutput.ReadToEnd().Split('\n').SkipLast(1));
        program.WaitForExit();
        if (ended) throw new InvalidOperationException($"The game ended by itself in life {life} of the {kind} match.");
        return new LifeReport(lines);
    }

    private void Tell(string what, List<string> wrong)
    {
        Console.WriteLine($"{(wrong.Count == 0 ? "ok   " : "WRONG")} {what}");
        foreach (var fault in wrong) Console.WriteLine($"      {fault}");
        faults += wrong.Count;
    }
}
