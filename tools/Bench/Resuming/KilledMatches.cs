namespace Bench.Resuming;

/// <summary>
/// Kills the game a hundred times: in the middle of matches, after the last whistle, on the way into a new season and after an edit. Proves that
/// a match goes on as it stood, and that what was won stays and is counted once: killed-matches [cup|career|ends|seasons|edits],
/// or one of the matches and seasons.
/// </summary>
public sealed class KilledMatches : IBenchmark
{
    private const int LongestDelay = 60, LongestScene = 1500, Rounds = 2, Edits = 6;
    private const string Playing = "playing", Ending = "ending", Ends = "ends", Seasons = "seasons", EditKind = "edits", StandaloneCups = "National/";

    private readonly Random random = new();
    private int kills, faults;

    public string Name => "killed-matches";

    public void Run(string[] args)
    {
        switch (args)
        {
            case [Playing, var folder, var kind, var life]: new KilledGame(folder, kind).Live(int.Parse(life)); return;
            case [Ending, var folder, var kind, var moment]: new EndingLife(folder, kind).Live(moment); return;
        }
        foreach (var each in args.Length > 0 ? args : [Moment.Cup, Moment.Career, Ends, Seasons, EditKind]) Play(each);
        Console.WriteLine($"{kills} kills, {faults} faults");
        if (faults > 0) throw new InvalidOperationException("Something was lost or undone.");
    }

    private void Play(string part)
    {
        switch (part)
        {
            case Ends: Array.ForEach(EndingLife.Matches, Play); break;
            case Seasons: Array.ForEach(EndingLife.Seasons, Play); break;
            case EditKind: InCopies(EndingLife.Edit, KillAfterEdit); break;
            case var kind when EndingLife.Matches.Contains(kind): InCopies(kind, KillAfterWhistle); break;
            case var kind when EndingLife.Seasons.Contains(kind): InCopies(kind, KillOnTheWayToNewSeason); break;
            default: KillInMatch(part); break;
        }
    }

    /// <summary>One life of the game for each moment, one that is killed at the final statistics, and two that only look at the result.</summary>
    private void KillInMatch(string kind)
    {
        var folder = Directory.CreateTempSubdirectory("halvorine").FullName;
        var moments = Moment.Of(kind);
        var before = Live(Playing, folder, kind, "0");
        for (var life = 1; life <= moments.Length; life++)
        {
            var now = Live(Playing, folder, kind, $"{life}");
            kills++;
            Tell($"{kind}, {moments[life - 1].Name}: goes on at {now.Resumed}", now.DifferencesFrom(before));
            before = now;
        }
        for (var look = 1; look <= 2; look++)
        {
            var after = Live(Playing, folder, kind, $"{moments.Length + look}");
            var same = after.Result != null && after.Result == before.Result;
            Tell($"{kind}, start {look} after the settlement: {after.Result}", [.. after.Errors, .. same ? [] : (string[])[$"was {before.Result}"]]);
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>What the whistle has stored must be there at the next two starts, wherever the game was killed.</summary>
    private void KillAfterWhistle(string kind, Func<string> copy)
    {
        foreach (var moment in Enumerable.Repeat(EndingLife.Moments, Rounds).SelectMany(static moments => moments))
        {
            var folder = copy();
            var last = Live(Ending, folder, kind, moment, LongestScene);
            var first = Live(Ending, folder, kind, EndingLife.Looking);
            var second = Live(Ending, folder, kind, EndingLife.Looking);
            kills++;
            List<string> wrong = [.. last.Errors, .. first.Errors, .. second.Errors];
            // before the write is on the disk the match itself is still there
            var resumes = first.OffersMatch && moment == EndingLife.Whistle;
            if (first.OffersMatch && !resumes) wrong.Add("the match is to be played again");
            if (first.Results.Count == 0) wrong.Add("nothing is stored");
            if (moment != EndingLife.Whistle) wrong.AddRange(Lost(last.Results, first.Results));
            wrong.AddRange(Lost(first.Results, second.Results));
            Tell($"{kind}, {moment}{(resumes ? ", goes on" : "")}", wrong);
        }
    }

    /// <summary>A standalone cup that is over goes at the next start; its title stays.</summary>
    private static IEnumerable<string> Lost(List<string> before, List<string> after) =>
        before.Except(after).Where(line => !line.StartsWith(StandaloneCups, StringComparison.Ordinal) || after.Exists(other => FileOf(other) == FileOf(line)));

    private static string FileOf(string line) => line.Split(' ')[0];

    private void KillOnTheWayToNewSeason(string kind, Func<string> copy)
    {
        var reached = Live(Ending, copy(), kind, $"{int.MaxValue}").Result;
        for (var windows = 0; ; windows++)
        {
            var folder = copy();
            var killed = Live(Ending, folder, kind, $"{windows}");
            var after = Live(Ending, folder, kind, $"{int.MaxValue}");
            kills++;
            List<string> wrong = [.. killed.Errors, .. after.Errors, .. after.Result == reached ? [] : (string[])[$"{after.Result} instead of {reached}"]];
            Tell($"{kind}, {killed.Window ?? "in the new season"}", wrong);
            if (killed.Window == null) return;
        }
    }

    private void KillAfterEdit(string kind, Func<string> copy)
    {
        for (var edit = 0; edit < Edits; edit++)
        {
            var folder = copy();
            var killed = Live(Ending, folder, kind, EndingLife.Edit);
            var after = Live(Ending, folder, kind, EndingLife.Looking);
            kills++;
            Tell(kind, [.. killed.Errors, .. after.Errors, .. killed.Results.Except(after.Results).Select(static name => $"{name} is lost")]);
        }
    }

    /// <param name="test">Gets the kind, and a function that makes a copy of the prepared folder.</param>
    private void InCopies(string kind, Action<string, Func<string>> test)
    {
        var all = Directory.CreateTempSubdirectory("halvorine");
        var prepared = all.CreateSubdirectory("prepared").FullName;
        var copies = 0;
        Live(Ending, prepared, kind, EndingLife.Preparing);
        test(kind, Copy);
        all.Delete(recursive: true);

        string Copy()
        {
            var target = Path.Combine(all.FullName, $"{copies++}");
            foreach (var file in Directory.GetFiles(prepared, "*", SearchOption.AllDirectories))
            {
                var place = Path.Combine(target, Path.GetRelativePath(prepared, file));
                Directory.CreateDirectory(Path.GetDirectoryName(place)!);
                File.Copy(file, place);
            }
            return target;
        }
    }

    private LifeReport Live(string part, string folder, string kind, string life, int longestDelay = LongestDelay)
    {
        using var program = OwnProgram.Start(Name, part, folder, kind, life);
        List<string> lines = [];
        while (program.StandardOutput.ReadLine() is { } line && line != LifeReport.Ready) lines.Add(line);
        // it plays on meanwhile, and may be in the middle of a write
        Thread.Sleep(random.Next(longestDelay));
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
