using System.Globalization;

namespace MatchBatch;

/// <summary>Lets every trick meet the computer many times at one level of difficulty.</summary>
internal static class TrickTrial
{
    public static void Run(Options options)
    {
        foreach (var trick in Trick.All)
        {
            var all = Play(options, trick, options.Difficulty);
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{trick.Name,-34} won {all.Share(r => r.ScoreA > r.ScoreB),4:0%}, goals {all.Mean(r => r.ScoreA):0.00}:{all.Mean(r => r.ScoreB):0.00}"));
        }
    }

    public static Summary Play(Options options, Trick trick, float difficulty)
    {
        var records = new MatchRecord[options.Matches];
        Parallel.For(0, records.Length, Batch.Cores(options.Threads), i => records[i] = PlayOne(options, trick, difficulty, (ulong)i));
        return new(records);
    }

    private static MatchRecord PlayOne(Options options, Trick trick, float difficulty, ulong number)
    {
        var config = SampleMatch.WithUser(options.Minutes, options.AbilityA, options.AbilityB, difficulty, number);
        var match = new Match(new MatchSetup(config, options.Seed * 1000003 + number));
        var user = new BlindUser(match);
        return Batch.PlayOne(match, () => Controls.Apply(match.User, user.Input(trick.Play)));
    }
}
