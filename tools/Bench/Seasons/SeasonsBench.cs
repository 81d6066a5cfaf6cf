using System.Diagnostics;
using System.Text.Json;
using Bench.Saves;
using HV;
using Support.Competitions;

namespace Bench.Seasons;

/// <summary>
/// Plays a career without windows, every match simulated, with a club of the lowest level. N counts the careers from 0:
/// seasons --mode club|master --career N --seasons S --manager idle|careful|reckless --seed X [--json]
/// </summary>
public sealed class SeasonsBench : IBenchmark
{
    private readonly List<double> daySeconds = [], changeSeconds = [];

    public string Name => "seasons";

    public void Run(string[] args)
    {
        var options = SeasonOptions.Parse(args);
        var manager = ClubManager.Named(options.Manager);
        var folder = Directory.CreateTempSubdirectory("halvorine").FullName;
        SaveFolder.Start(folder);
        Rng.Shared = new Rng(options.Seed);
        var career = options.IsMaster ? Careers.Master(options.Career) : Careers.Club(options.Career);
        var seasons = new List<SeasonReport>();
        for (var season = 1; season <= options.Seasons; season++)
        {
            seasons.Add(Play(career, manager));
            Console.WriteLine(options.Json ? JsonSerializer.Serialize(seasons[^1], JsonSerializerOptions.Web) : seasons[^1]);
        }
        if (!options.Json) Summarise(seasons);
        Directory.Delete(folder, true);
    }

    private SeasonReport Play(RegionalLeague career, ClubManager manager)
    {
        var start = Stopwatch.GetTimestamp();
        var offers = new OfferReport();
        while (Timed(daySeconds, () => PlayDay(career, manager, offers))) { }
        ClubManager.PayDay(career);
        var played = Stopwatch.GetElapsedTime(start).TotalSeconds;

        var faults = SeasonFaults.Of(career);
        faults.ForEach(Console.Error.WriteLine);
        var report = SeasonReport.Of(career);
        Timed(changeSeconds, career.NextSeason);
        return report with { Seconds = Math.Round(played + changeSeconds[^1], 3), Faults = faults.Count, Offers = offers };
    }

    /// <summary>As in the game, a club career changes its season straight from the last match, and a master league walks on to its pay day.</summary>
    private static bool PlayDay(RegionalLeague career, ClubManager manager, OfferReport offers)
    {
        if (career.ScoutManager is { } scout)
        {
            scout.CheckFreeRefresh();
            offers.Count(scout);
        }
        manager.BeforeMatch(career);
        var exit = career.PlayToday(manager.Score);
        return (career.IsMasterLeague || !exit.IsLastDay) && career.NextDay();
    }

    private void Summarise(List<SeasonReport> seasons)
    {
        Console.WriteLine($"a day: median {daySeconds.Order().ElementAt(daySeconds.Count / 2):0.0000} s, longest {daySeconds.Max():0.000} s");
        Console.WriteLine($"a season change: longest {changeSeconds.Max():0.000} s");
        Console.WriteLine($"a season: first {seasons[0].Seconds} s, last {seasons[^1].Seconds} s, longest {seasons.Max(static season => season.Seconds)} s");
        Console.WriteLine($"faults: {seasons.Sum(static season => season.Faults)}");
    }

    private static T Timed<T>(List<double> seconds, Func<T> work)
    {
        var start = Stopwatch.GetTimestamp();
        var result = work();
        seconds.Add(Stopwatch.GetElapsedTime(start).TotalSeconds);
        return result;
    }
}
