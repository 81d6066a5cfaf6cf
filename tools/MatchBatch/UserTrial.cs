using System.Globalization;
using Google.Protobuf;

namespace MatchBatch;

/// <summary>Lets a scripted player meet the computer many times and prints how he fares.</summary>
internal static class UserTrial
{
    public static void Run(Options options, UserStyle style)
    {
        var records = Play(options, style, options.Difficulty);
        var all = new Summary(records);
        Say($"{style} at {options.Difficulty}: won {all.Share(r => r.ScoreA > r.ScoreB):0%}, drawn {all.Share(r => r.ScoreA == r.ScoreB):0%}");
        Say($"  goals {all.Mean(r => r.ScoreA):0.00} : {all.Mean(r => r.ScoreB):0.00}, shots {all.Mean(r => r.Shots):0.0}");
        Say($"  his share of the ball {all.Mean(r => r.PossessionA):0%}, longest hold {all.Mean(r => r.LongestHold):0} s");
        Say($"  fouls {all.Mean(r => r.Fouls):0.0} (his {all.Mean(r => r.FoulsA):0.0}), penalties {all.Mean(r => r.Penalties):0.00}");
        Say($"  yellow {all.Mean(r => r.Yellow):0.00}, red {all.Mean(r => r.Red):0.00}");
        Say($"  pressing brought his man {all.Mean(r => r.PressingFouls):0.00} fouls and {all.Mean(r => r.PressingCards):0.00} cards");
        Say($"  {all.Mean(r => r.Tackles):0.0} standing tackles, {Share(r => r.TacklesWon):0%} won, {Share(r => r.LateTackles):0%} just as it was kicked away");
        Say($"  ({Share(r => r.TacklesKept):0%} kept the ball for two seconds)");
        Say($"  {all.Mean(r => r.TacklesAsked):0.0} tackles asked for beside the carrier, {all.Mean(r => r.DeadTackles):0.0} never came");
        var lost = all.Mean(r => r.PressedLosses) / Math.Max(all.Mean(r => r.PressedPasses), 0.01);
        Say($"  {all.Mean(r => r.PressedPasses):0.0} passes from the computer's own half with his man at the passer, {lost:0%} of them lost");
        Say($"  longest with the ball before the last third {all.Mean(r => r.LongestStall[0]):0.0} s, the computer {all.Mean(r => r.LongestStall[1]):0.0} s");
        Say($"  (at most {records.Max(static r => r.LongestStall[1]):0} s, and {all.Mean(r => r.LongStalls[1]):0.00} times a match too long)");
        Say($"  his man changes {all.Mean(r => r.Switches):0.0} times");
        Say($"  (to one out of the picture {all.Mean(r => r.FarSwitches):0.00}, in a duel {all.Mean(r => r.DuelSwitches):0.00})");
        Say($"  {all.Mean(r => r.KicksAsked):0.0} kicks asked for");
        Say($"  ({all.Mean(r => r.DeafKicks):0.00} never came, {all.Mean(r => r.BlockedKicks):0.0} were blocked at once)");
        Say($"  keys of defence {KeyLag(records):0.00} s after an opponent's touch, {all.Mean(r => r.KeyFlickers):0.0} changes soon taken back");
        Say($"  long runs of one man through the other side {all.Mean(r => r.Solos[0]):0.00}, the computer's {all.Mean(r => r.Solos[1]):0.00}");
        var kinds = records.SelectMany(static r => r.Kinds).GroupBy(static k => k.Key);
        Console.WriteLine("  goals: " + string.Join(", ", kinds.Select(static g => $"{g.Key} {g.Sum(static k => k.Value)}")));
        all.PrintSupport();

        double Share(Func<MatchRecord, float> part) => all.Mean(part) / Math.Max(all.Mean(static r => r.Tackles), 0.01);
        static void Say(FormattableString line) => Console.WriteLine(FormattableString.Invariant(line));
    }

    public static double KeyLag(MatchRecord[] records) => new Summary(records).Joined(static r => r.KeyLag);

    /// <summary>One line for a style: matches won and goals at each of the game's five levels.</summary>
    public static void Ladder(Options options, UserStyle style)
    {
        Console.Write($"{style,-15}");
        for (var level = 0; level <= 4; level++)
        {
            var all = new Summary(Play(options, style, level / 4f));
            Console.Write(string.Create(CultureInfo.InvariantCulture,
                $"{all.Share(r => r.ScoreA > r.ScoreB),7:0%} {all.Mean(r => r.ScoreA):0.00}:{all.Mean(r => r.ScoreB):0.00}"));
        }
        Console.WriteLine();
    }

    public static MatchRecord[] Play(Options options, UserStyle style, float difficulty)
    {
        var records = new MatchRecord[options.Matches];
        Parallel.For(0, options.Matches, Batch.Cores(options.Threads), i => records[i] = PlayOne(options, style, difficulty, i));
        return records;
    }

    /// <summary>Pictures from above of the way to the user's next goal.</summary>
    public static void Film(Options options, UserStyle style, string file)
    {
        var (engine, user) = Start(options, style, options.Difficulty, 0);
        var match = engine.Match!;
        while (match.Now < options.From) user.Play(1);
        for (var score = match.Sides[0].Score; match.Sides[0].Score == score && !match.Periods.Over;) user.Play(1);
        var from = match.Now - options.Lead * options.Every;
        (engine, user) = Start(options, style, options.Difficulty, 0);
        FilmStrip.Write(engine.Match!, from, options.Every, file, () => user.Play(1));
    }

    private static (Engine, ScriptedUser) Start(Options options, UserStyle style, float difficulty, int number)
    {
        var engine = new Engine(_ => { }, (_, _) => { });
        var config = SampleMatch.WithUser(options.Minutes, options.AbilityA, options.AbilityB, difficulty, options.Seed * 1000 + (ulong)number);
        engine.Receive((ushort)OpCode.StartMatch, config.ToByteArray());
        return (engine, new ScriptedUser(engine, style));
    }

    private static MatchRecord PlayOne(Options options, UserStyle style, float difficulty, int number)
    {
        var (engine, user) = Start(options, style, difficulty, number);
        var match = engine.Match!;
        var observer = new Observer(match);
        var control = new ControlObserver(match, observer.Record);
        var tackles = new TackleObserver(match, observer.Record);
        while (!match.Periods.Over)
        {
            string State() => $"{match.Restarts.Stage} {match.Restarts.Kind}, ball at {match.Ball.Position}";
            if (match.Now > Batch.MostSteps) throw new InvalidOperationException($"match {number} at {difficulty} doesn't end: {State()}");
            // Past the engine's frames: posing the bodies costs ten times as much as the match.
            if (match.Now % 4 == 0)
            {
                var input = user.Input(4);
                control.Note(input);
                tackles.Note(input);
                Controls.Apply(match.User, input);
            }
            match.Step();
            observer.Step();
            control.Step();
            tackles.Step();
            match.Events.Clear();
        }
        return observer.Finish();
    }
}
