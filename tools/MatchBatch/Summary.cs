/*
 * Turns the records of a batch into means, shares and standard errors, and writes them to the
 * console or as JSON. Mean, Share, Spread and Joined do the arithmetic, and the printing methods
 * pass them the record values to be read. Figures feeds both Json and the first lines of Print,
 * while PrintBands lets each band judge this summary and returns one verdict. Nothing is cached,
 * so each call walks the records again. The batch must hold at least one match, since Average and
 * Min throw on an empty sequence.
 */
using System.Globalization;
using System.Text.Json;

namespace MatchBatch;

/// <summary>Means, shares and spreads over a batch.</summary>
internal sealed class Summary(MatchRecord[] records)
{
    public int Count => records.Length;

    /// <summary>
    /// Names noted in at least one match, sorted. A single match may lack some of them, so its
    /// dictionary has to be read with a default.
    /// </summary>
    public IEnumerable<string> WingPlay => records.SelectMany(r => r.WingPlay.Keys).Distinct().Order();

    public double Mean(Func<MatchRecord, float> value) => records.Average(value);

    /// <summary>
    /// With Of set, this is a ratio of two means and not a mean of ratios, so busy matches weigh
    /// more: 2 of 4 and 9 of 16 give 5.5 / 10 = 0.55, not 0.53. The tiny floor keeps a count of
    /// zero from dividing by zero.
    /// </summary>
    public double Mean(Band band) => Mean(band.Value) / (band.Of is { } count ? Math.Max(Mean(count), 1e-6) : 1);

    /// <summary>By how much a band's figure may be off by chance, as a standard error.</summary>
    public double Error(Band band)
    {
        var mean = Mean(band);
        // In a ratio, value and count vary together, so the spread is that of what is left after
        // taking ratio times count from each value. With 2 of 4 and 9 of 16 the ratio is 0.55, the
        // rests are -0.2 and 0.2, their spread is 0.283, and over a mean count of 10 that makes
        // 0.0283. The root of two matches then brings the error to 0.02.
        var spread = band.Of is { } count ? Spread(r => band.Value(r) - (float)mean * count(r)) / Math.Max(Mean(count), 1e-6) : Spread(band.Value);
        return spread / Math.Sqrt(Count);
    }

    /// <summary>The mean of all values that the matches have noted, not of the matches' means.</summary>
    public double Joined(Func<MatchRecord, Mean> mean) => records.Sum(r => mean(r).Sum) / Math.Max(records.Sum(r => mean(r).Count), 1);

    /// <summary>
    /// The cast keeps this from being a division of integers: 3 of 8 matches give 0.375, not 0.
    /// </summary>
    public double Share(Func<MatchRecord, bool> test) => records.Count(test) / (double)records.Length;

    public double Spread(Func<MatchRecord, float> value)
    {
        var mean = Mean(value);
        // Dividing by one less than the number of matches gives the sample's standard deviation: 1
        // and 3 yield the root of 2, about 1.41. The floor makes a batch of one match give 0
        // instead of 0 / 0.
        return Math.Sqrt(records.Sum(r => (value(r) - mean) * (value(r) - mean)) / Math.Max(records.Length - 1, 1));
    }

    /// <summary>
    /// Worked out anew at each read, so keep the result if you need several entries. The keys are
    /// also the property names in Json and the labels in Print. Step time is the smallest of the
    /// batch, not its mean, and pass completion divides mean by mean, so each pass weighs the same
    /// whichever match it was played in.
    /// </summary>
    public Dictionary<string, double> Figures => new()
    {
        ["matches"] = records.Length,
        ["goals"] = Mean(r => r.Goals),
        ["shots"] = Mean(r => r.Shots),
        ["onTarget"] = Mean(r => r.OnTarget),
        ["passes"] = Mean(r => r.Passes),
        ["passCompletion"] = Mean(r => r.Completed) / Math.Max(Mean(r => r.Passes), 1),
        ["possessionSd"] = Spread(r => r.PossessionA),
        ["corners"] = Mean(r => r.Corners),
        ["throwIns"] = Mean(r => r.ThrowIns),
        ["fouls"] = Mean(r => r.Fouls),
        ["yellow"] = Mean(r => r.Yellow),
        ["red"] = Mean(r => r.Red),
        ["offsides"] = Mean(r => r.Offsides),
        ["penalties"] = Mean(r => r.Penalties),
        ["nilNil"] = Share(r => r.Goals == 0),
        ["sixOrMore"] = Share(r => r.Goals >= 6),
        ["winsA"] = Share(r => r.ScoreA > r.ScoreB),
        ["draws"] = Share(r => r.ScoreA == r.ScoreB),
        ["winsB"] = Share(r => r.ScoreA < r.ScoreB),
        ["runPerMinute"] = Mean(r => r.RunPerMinute),
        ["ballInPlay"] = Mean(r => r.BallInPlay),
        ["stepMicroseconds"] = records.Min(r => r.StepMicroseconds),
    };

    /// <summary>
    /// The serializer refuses NaN and infinity by default, so each figure has to stay finite.
    /// </summary>
    public string Json => JsonSerializer.Serialize(Figures);

    /// <summary>Compares the batch with what football should look like; says whether all bands hold.</summary>
    public bool PrintBands(float minutes)
    {
        var all = true;
        foreach (var band in Band.For(minutes))
        {
            var holds = band.Holds(this);
            // No short cut here: a band that fails must not keep the later ones from being checked
            // and printed.
            all &= holds;
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{band.Name,-22}{Mean(band),8:0.000} +-{Error(band):0.000}   {band.Wanted,-12}{(holds ? "" : " OUTSIDE")}"));
        }
        var sd = Spread(r => r.PossessionA);
        // The limits are 0.06 less and plus 30 percent. This is a spread between matches and not a
        // mean, so it is tested apart from the bands, yet it counts for the verdict just the same.
        var spreads = sd is >= 0.042 and <= 0.078;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"possession's spread {sd,8:0.000}           0.06        {(spreads ? "" : " OUTSIDE")}"));
        return all && spreads;
    }

    public void Print()
    {
        foreach (var (name, value) in Figures) Console.WriteLine(Text($"{name,-18}{value,9:0.###}"));
        // Standard error of both sides' goals added up, hence "together" in the line; it is not
        // the error of either score alone.
        var error = Spread(r => r.Goals) / Math.Sqrt(records.Length);
        Console.WriteLine(Text($"goals by side     {Mean(r => r.ScoreA):0.00} : {Mean(r => r.ScoreB):0.00} (+-{error:0.00} together)"));
        Console.WriteLine(Text(
            $"above 5.5 m/s     {Mean(r => r.FastShare):0.0%}, above 7 {Mean(r => r.SprintShare):0.0%}, sprints a man {Mean(r => r.Sprints):0.0}"));
        Console.WriteLine(Text(
            $"fatigue           {Mean(r => r.Fatigue):0.00}, keepers {Mean(r => r.KeeperFatigue):0.00}, tired men a team {Mean(r => r.Tired):0.0}"));
        Console.WriteLine(Text($"shot distance     {Mean(r => r.ShotDistance) / Math.Max(Mean(r => r.Shots), 0.01):0.0} m"));
        Console.WriteLine(Text($"headers, balls won, slides  {Mean(r => r.Headers):0.0} {Mean(r => r.BallsWon):0.0} {Mean(r => r.Slides):0.0}"));
        Console.WriteLine(Text($"longest stalls    {Mean(r => r.LongestStall.Max()):0} s, {Mean(r => r.LongStalls.Sum()):0.00} too long"));
        Console.WriteLine(Text($"long solo runs    {Mean(r => r.Solos.Sum()):0.00}"));
        Console.WriteLine(Text($"free attackers    {Joined(r => r.Unmarked):0.00} in range of a shot"));
        Console.WriteLine(Text($"cover, company    {Joined(r => r.Cover):0.00} behind a ball lost at halfway, {Joined(r => r.Company):0.00} on a break"));
        PrintSupport();
        PrintShots();
        PrintSecondChances();
        PrintLosses();
        foreach (var kind in Enum.GetValues<KickKind>())
        {
            // Column 0 holds the tries and is the divisor for columns 1 to 4. The floor lets a
            // kind that was never tried print 0% instead of NaN.
            var tried = Math.Max(Mean(r => r.ByKind[(int)kind, 0]), 0.001);
            double Part(int column) => Mean(r => r.ByKind[(int)kind, column]) / tried;
            Console.WriteLine(Text($"{kind,-18}{tried,6:0.0} a match, {Part(1):0%} arrive, {Part(2):0%} expected, keeper {Part(3):0%}, out {Part(4):0%}"));
        }
        Console.WriteLine(Text($"carrier's speed   {Mean(r => r.CarrierSpeed):0.0} m/s, ball at a foot {Mean(r => r.CarriedShare):0%} of the time"));
        foreach (var job in Enum.GetValues<Job>())
        {
            // Column 1 counts steps and column 0 holds the sum that is averaged over them. Times
            // 100 that becomes metres a second, so a mean of 0.05 a step prints as 5.00. The floor
            // of one step spares a job that nobody had a division by zero.
            var steps = Math.Max(records.Sum(r => r.Jobs[(int)job, 1]), 1);
            var allSteps = records.Sum(r => Enum.GetValues<Job>().Sum(j => r.Jobs[(int)j, 1]));
            Console.WriteLine(Text($"{job,-18}{steps / allSteps:0.0%} of the time at {records.Sum(r => r.Jobs[(int)job, 0]) / steps * 100:0.00} m/s"));
        }
        // Total of the strips, used as the divisor for the wings as well. The second line adds up
        // to 100% only as long as both tables receive the same number of entries.
        var all = records.Sum(r => r.Strips.Sum());
        Console.WriteLine("ball from own goal  " + string.Join(" ", Enumerable.Range(0, 6).Select(i => Text($"{records.Sum(r => r.Strips[i]) / all:0%}"))));
        Console.WriteLine("ball from the middle " + string.Join(" ", Enumerable.Range(0, 6).Select(i => Text($"{records.Sum(r => r.Wings[i]) / all:0%}"))));
        // Outs and crosses share one list, so a key found in both would be added up in a single
        // row. Rows are per match, while the goal kinds below are shares of all goals.
        foreach (var cause in records.SelectMany(r => r.Outs.Concat(r.Crosses)).GroupBy(k => k.Key).OrderBy(g => g.Key))
            Console.WriteLine(Text($"{cause.Key,-32}{cause.Sum(k => k.Value) / (double)records.Length:0.00}"));
        var goals = Math.Max(records.Sum(r => r.Goals), 1);
        var kinds = records.SelectMany(r => r.Kinds).GroupBy(k => k.Key).OrderByDescending(g => g.Sum(k => k.Value));
        Console.WriteLine("goals             " + string.Join(", ", kinds.Select(g => Text($"{g.Key} {g.Sum(k => k.Value) / (double)goals:0%}"))));
    }

    /// <summary>How the sides help their man on the ball, the first and the second one beside each other.</summary>
    public void PrintSupport()
    {
        // Joined weighs each note alike, so a match with many samples counts for more than one
        // with few.
        double Of(int side, string what) => Joined(r => r.Support[side].GetValueOrDefault(what));
        foreach (var what in records.SelectMany(r => r.Support.SelectMany(s => s.Keys)).Distinct().Order())
            Console.WriteLine(Text($"{what,-34}{Of(0, what),6:0.00} {Of(1, what),6:0.00}"));
    }

    private void PrintShots()
    {
        var shots = records.SelectMany(r => r.Attempts).Where(a => a.FromPlay).ToList();
        // The cast cuts to whole metres before the integer division, so 17.8 becomes 17, then 3,
        // then 15. The width of two puts a blank before 5, which keeps it ahead of 10 when the
        // labels are sorted as text. Headers form one group at whatever distance.
        foreach (var group in shots.GroupBy(a => a.Headed ? "headers" : $"shots from {(int)a.Distance / 5 * 5,2} m").OrderBy(g => g.Key))
        {
            double Part(Func<Attempt, bool> test) => group.Count(test) / (double)group.Count();
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{group.Key,-18}{group.Count() / (double)Count:0.00}, {Part(a => a.OnTarget):0%} on target, "
                + $"{Part(a => a.Blocked):0%} blocked, {Part(a => a.Goal):0%} in"));
        }
    }

    /// <summary>Free kicks at goal; then what stopped the shots after which a side shot again, and what came of it.</summary>
    private void PrintSecondChances()
    {
        var direct = records.SelectMany(r => r.Attempts).Where(a => a.IsFreeKick).ToList();
        Console.WriteLine(Text($"free kicks at goal {direct.Count / (double)Count:0.00}, {direct.Count(a => a.Goal)} of {direct.Count} in"));
        // Attempts without a Rebound are no second shots and drop out here, which is what allows
        // the key to be taken as not null.
        var again = records.SelectMany(r => r.Attempts).Where(a => a.Rebound is not null).GroupBy(a => a.Rebound!).OrderBy(g => g.Key);
        Console.WriteLine("second shots off    " + string.Join(", ", again.Select(Outcome)));

        string Outcome(IGrouping<string, Attempt> shots) =>
            Text($"{shots.Key} {shots.Count() / (double)Count:0.00} ({shots.Count(a => a.Goal)} goals)");
    }

    private void PrintLosses()
    {
        var losses = records.SelectMany(r => r.Losses).GroupBy(l => l.Key).OrderByDescending(g => g.Sum(l => l.Value));
        Console.WriteLine(Text($"seconds with the ball {Joined(r => r.Held):0.0}, lost by ")
            + string.Join(", ", losses.Select(g => Text($"{g.Key} {g.Sum(l => l.Value) / (double)Count:0.0}"))));
    }

    /// <summary>
    /// Takes the text unformatted, so that numbers get a decimal point whatever the machine's
    /// culture. Handing over a finished string would be too late for that.
    /// </summary>
    private static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
