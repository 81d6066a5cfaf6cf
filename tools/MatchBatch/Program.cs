using MatchBatch;

if (args.Contains("--help"))
{
    Console.WriteLine(Options.Usage);
    return 0;
}
Options options;
try
{
    options = new Options(args);
}
catch (Exception e) when (e is ArgumentException or FormatException or OverflowException or IndexOutOfRangeException)
{
    Console.Error.WriteLine($"{e.Message}\n{Options.Usage}");
    return 2;
}
if (options.Kick != GameMode.Normal)
{
    KickTrial.Run(options, options.Kick);
    return 0;
}
if (options.Review) return Review.Run(options) ? 0 : 1;
if (options.Traits)
{
    TraitTrial.Run(options);
    return 0;
}
if (options.Tricks)
{
    TrickTrial.Run(options);
    return 0;
}
if (options.Ladder.Length > 0)
{
    foreach (var climber in options.Ladder) UserTrial.Ladder(options, climber);
    return 0;
}
if (options.User is { } style)
{
    if (options.Film is { } strip) UserTrial.Film(options, style, strip);
    else UserTrial.Run(options, style);
    return 0;
}
if (options.Film is { } file)
{
    var config = SampleMatch.Config(options.Minutes, options.AbilityA, options.AbilityB, lineUp: options.LineUp);
    int Message() => FilmStrip.Find(new Match(new MatchSetup(config, options.Seed)), (OpCode)options.Before, options.From);
    var from = options.Before == 0 ? options.From : Message() - options.Lead * options.Every;
    FilmStrip.Write(new Match(new MatchSetup(config, options.Seed)), from, options.Every, file);
    return 0;
}
if (options.Drill is { } drill)
{
    switch (drill)
    {
        case "pass":
            PassDrill.Run(options.Difficulty, InputFunction.Shortpass, analogue: false);
            PassDrill.Run(options.Difficulty, InputFunction.Shortpass, analogue: true);
            PassDrill.Run(options.Difficulty, InputFunction.Longpass, analogue: false);
            PassDrill.Run(options.Difficulty, InputFunction.Highpass, analogue: false);
            break;
        case "wing": TraitTrial.FollowWingers(options); break;
        case "lag": LagDrill.Run(options.Matches); break;
        case "cross": CrossDrill.Run(options.Difficulty); break;
        case "shot": ShotDrill.Run(options.Difficulty); break;
        case "afar": AfarDrill.Run(options.Minutes); break;
        case "run": RunDrill.Run(options.Difficulty); break;
        case "touch": TouchDrill.Run(options.Difficulty); break;
        case "defence": DefenceDrill.Run(options.Difficulty, options.Matches); break;
        default:
            Console.Error.WriteLine(Options.Usage);
            return 2;
    }
    return 0;
}
var sides = SampleMatch.Config(options.Minutes, options.AbilityA, options.AbilityB, lineUp: options.LineUp);
var summary = new Summary(Batch.Play(sides, options.Matches, options.Seed, options.Threads));
if (options.Json) Console.WriteLine(summary.Json);
else
{
    summary.Print();
    Console.WriteLine();
    if (!summary.PrintBands(options.Minutes) && options.AbilityA == options.AbilityB && options.LineUp is null) return 1;
}
return 0;
