using System.Diagnostics;

namespace MatchBatch;

/// <summary>Plays many matches without a window.</summary>
internal static class Batch
{
    public const int MostSteps = 600000;

    /// <summary>As many at once as wanted, or one on each core.</summary>
    public static ParallelOptions Cores(int threads) => new() { MaxDegreeOfParallelism = threads > 0 ? threads : Environment.ProcessorCount };

    public static MatchRecord[] Play(int matches, float minutes, int ratingA, int ratingB, ulong seed, int threads = 0) =>
        Play(SampleMatch.Config(minutes, ratingA, ratingB), matches, seed, threads);

    public static MatchRecord[] Play(MatchConfig config, int matches, ulong seed, int threads = 0)
    {
        var records = new MatchRecord[matches];
        Parallel.For(0, matches, Cores(threads), i => records[i] = PlayOne(new Match(new MatchSetup(config, seed * 1000003 + (ulong)i))));
        return records;
    }

    /// <summary>A user's keys come every fourth step, as in the game.</summary>
    public static MatchRecord PlayOne(Match match, Action? user = null)
    {
        var observer = new Observer(match);
        long ticks = 0;
        while (!match.Periods.Over && match.Now < MostSteps)
        {
            if (match.Now % 4 == 0) user?.Invoke();
            var start = Stopwatch.GetTimestamp();
            match.Step();
            ticks += Stopwatch.GetTimestamp() - start;
            observer.Step();
            match.Events.Clear();
        }
        var record = observer.Finish();
        record.StepMicroseconds = (float)(ticks * 1e6 / Stopwatch.Frequency / match.Now);
        return record;
    }
}
