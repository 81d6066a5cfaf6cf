using System.Text.Json;

namespace Bench.Resuming;

/// <summary>What one life of the game told of its match before it was killed.</summary>
internal sealed class LifeReport(List<string> lines)
{
    public const string Ready = "ready";

    /// <summary>Seconds by which the clock may have moved on when the resumed match is looked at.</summary>
    private const int ClockRoom = 30;

    public enum Kind { Stamp, State, Offer, Resumed, Result, Error }

    /// <param name="Clock">Seconds of the match.</param>
    private sealed record Entry(int Clock, MatchAccount Account);

    public string? Result => Texts(Kind.Result).LastOrDefault();
    public List<string> Results => [.. Texts(Kind.Result)];

    /// <summary>The window in which it was killed on the way to a new season.</summary>
    public string? Window => Texts(Kind.State).LastOrDefault();

    public bool OffersMatch => Texts(Kind.Offer).Any();
    public IEnumerable<string> Errors => Texts(Kind.Error);

    public string Resumed => Entries(Kind.Resumed).FirstOrDefault() is { } entry
        ? $"{entry.Clock / 60}:{entry.Clock % 60:00}, {entry.Account.Score}, {entry.Account.Men.Split(',').Length} men"
        : "nothing";

    public static void Write(Kind kind, string text) => Console.WriteLine($"{kind} {text.ReplaceLineEndings(" ")}");

    public static void Write(Kind kind, int clock, MatchAccount account) => Write(kind, JsonSerializer.Serialize(new Entry(clock, account)));

    /// <summary>
    /// Clock, score and scorers must be those of the last timestamp of the life before, or of the one before it if the kill fell into
    /// the write. Men, cards and injuries must be as they were at some time since.
    /// </summary>
    public List<string> DifferencesFrom(LifeReport before)
    {
        List<string> wrong = [.. before.Errors];
        if (Entries(Kind.Resumed).FirstOrDefault() is not { Account: var now } resumed) return [.. wrong, "the match was not resumed"];
        var stamps = before.Entries(Kind.Stamp).ToList();
        var stamp = stamps.TakeLast(2).LastOrDefault(each => resumed.Clock - each.Clock is >= -1 and < ClockRoom && each.Account.Score == now.Score);
        if (stamp == null) return [.. wrong, $"no such timestamp; the last was {stamps[^1]}"];
        if (stamp != stamps[^1]) Console.WriteLine("      (killed before the last timestamp was on the disk)");
        var since = before.Entries(Kind.Stamp, Kind.State).SkipWhile(each => each != stamp).Select(static each => each.Account).ToList();
        Compare(static account => account.Scorers, [stamp.Account]);
        Compare(static account => account.Kits, [stamp.Account]);
        Compare(static account => account.Men, since);
        Compare(static account => account.Cards, since);
        Compare(static account => account.Injured, since);
        var offer = $"{now.Score.Split(' ')[1].Replace("-", " : ")} at {stamp.Clock / 60:00} : {stamp.Clock % 60:00}";
        if (!Texts(Kind.Offer).Contains(offer)) wrong.Add($"the menu offered {Texts(Kind.Offer).FirstOrDefault()}, not {offer}");
        return wrong;

        void Compare(Func<MatchAccount, string> part, List<MatchAccount> allowed)
        {
            if (!allowed.Select(part).Contains(part(now))) wrong.Add($"{part(now)} was {part(allowed[^1])}");
        }
    }

    private IEnumerable<Entry> Entries(params Kind[] kinds) => Texts(kinds).Select(static text => JsonSerializer.Deserialize<Entry>(text)!);

    private IEnumerable<string> Texts(params Kind[] kinds) =>
        from line in lines
        let parts = line.Split(' ', 2)
        where kinds.Any(kind => parts[0] == $"{kind}")
        select parts[1];
}
