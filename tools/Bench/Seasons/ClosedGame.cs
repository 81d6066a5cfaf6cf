using Bench.Saves;
using HV;
using Support.Competitions;

namespace Bench.Seasons;

/// <summary>
/// Plays seasons and closes the game after every step: final whistle, match exit, rest days, pay day and season change. Every other match is
/// closed at its whistle and never left. Takes the options of seasons: closed-game --mode club|master --career N --seasons S --manager M --seed X
/// </summary>
public sealed class ClosedGame : IBenchmark
{
    private string folder = "";
    private RegionalLeague career = null!;
    private int restarts, faults;

    public string Name => "closed-game";

    public void Run(string[] args)
    {
        var options = SeasonOptions.Parse(args);
        var manager = ClubManager.Named(options.Manager);
        folder = Directory.CreateTempSubdirectory("halvorine").FullName;
        SaveFolder.Start(folder);
        Rng.Shared = new Rng(options.Seed);
        RegionalLeagueManager.Instance.LastPlayed = career = options.IsMaster ? Careers.Master(options.Career) : Careers.Club(options.Career);
        for (var season = 0; season < options.Seasons; season++) PlaySeason(manager);
        Console.WriteLine($"{restarts} restarts in {options.Seasons} seasons: {faults} faults");
        Directory.Delete(folder, true);
    }

    private void PlaySeason(ClubManager manager)
    {
        for (var day = 0; ; day++)
        {
            manager.BeforeMatch(career);
            var match = career.Whistle(manager.Score);
            if (day % 2 == 0) career.FinishMatchDay(match);
            Restart("the match", day % 2 == 0 ? CareerState.Of : ResultOfToday);
            if (!career.NextDay()) break;
            Restart("the rest days", CareerState.Of);
        }
        ClubManager.PayDay(career);
        Restart("the pay day", CareerState.Of);
        Compare("a second pay day", CareerState.Of, () => ClubManager.PayDay(career));
        SeasonFaults.Of(career).ForEach(Fault);
        career.NextSeason();
        Restart("the season change", CareerState.Of);
    }

    private static string ResultOfToday(RegionalLeague career) =>
        career.Today() is { isFinished: true } match ? $"{career.CurrentDate} {match.Id} {match.homeScore}:{match.awayScore} {match.Goals}" : "none";

    private void Restart(string step, Func<RegionalLeague, string> state) => Compare($"a restart after {step}", state, () =>
    {
        SaveFolder.Flush();
        SaveFolder.Start(folder);
        career = RegionalLeagueManager.Instance.LastPlayed!;
        restarts++;
    });

    private void Compare(string what, Func<RegionalLeague, string> state, Action step)
    {
        var before = state(career).Split('\n');
        step();
        foreach (var (old, now) in before.Zip(state(career).Split('\n')).Where(static lines => lines.First != lines.Second).Take(1))
            Fault($"{career.CurrentDate:d}: {what} has changed\n  {old}\n  {now}");
    }

    private void Fault(string what)
    {
        Console.Error.WriteLine(what);
        faults++;
    }
}
