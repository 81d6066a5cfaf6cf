using System.Globalization;
using Google.Protobuf;

namespace MatchBatch;

/// <summary>Lets a scripted player meet the computer many times and prints how he fares.</summary>
internal static class UserTrial
{
    public static void Run(Options options, UserStyle style)
    {
        var records = new MatchRecord[options.Matches];
        var threads = new ParallelOptions { MaxDegreeOfParallelism = options.Threads > 0 ? options.Threads : -1 };
        Parallel.For(0, options.Matches, threads, i => records[i] = Play(options, style, i));
        var all = new Summary(records);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{style} at {options.Difficulty}: won {all.Share(r => r.ScoreA > r.ScoreB):0%}, drawn {all.Share(r => r.ScoreA == r.ScoreB):0%}; goals {all.Mean(r => r.ScoreA):0.00} : {all.Mean(r => r.ScoreB):0.00}; shots {all.Mean(r => r.Shots):0.0}, his share of the ball {all.Mean(r => r.PossessionA):0%}, fouls {all.Mean(r => r.Fouls):0.0} (his {all.Mean(r => r.FoulsA):0.0}), yellow {all.Mean(r => r.Yellow):0.00}, red {all.Mean(r => r.Red):0.00}, penalties {all.Mean(r => r.Penalties):0.00}"));
        Console.WriteLine("  goals: " + string.Join(", ", records.SelectMany(static r => r.Kinds).GroupBy(static k => k.Key).Select(static g => $"{g.Key} {g.Sum(static k => k.Value)}")));
    }

    /// <summary>Pictures from above of the way to the user's next goal.</summary>
    public static void Film(Options options, UserStyle style, string file)
    {
        var (engine, user) = Start(options, style, 0);
        var match = engine.Match!;
        while (match.Now < options.From) user.Play(1);
        for (var score = match.Sides[0].Score; match.Sides[0].Score == score && !match.Periods.Over;) user.Play(1);
        var from = match.Now - options.Lead * options.Every;
        (engine, user) = Start(options, style, 0);
        FilmStrip.Write(engine.Match!, from, options.Every, file, () => user.Play(1));
    }

    private static (Engine, ScriptedUser) Start(Options options, UserStyle style, int number)
    {
        var more = string.Create(CultureInfo.InvariantCulture, $"\"match_difficulty\" \"{options.Difficulty}\"\n\"x\" \"{options.Seed * 1000 + (ulong)number}\"");
        var engine = new Engine(_ => { }, (_, _) => { });
        engine.Receive((ushort)OpCode.StartMatch, SampleMatch.Config(options.Minutes, options.AbilityA, options.AbilityB, computerOnly: false, more).ToByteArray());
        return (engine, new ScriptedUser(engine, style));
    }

    private static MatchRecord Play(Options options, UserStyle style, int number)
    {
        var (engine, user) = Start(options, style, number);
        var match = engine.Match!;
        var observer = new Observer(match);
        while (!match.Periods.Over)
        {
            user.Play(2);
            observer.Step();
        }
        return observer.Finish();
    }
}
