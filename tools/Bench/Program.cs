using Bench;

// Bench NAME [arguments of the benchmark]
var benchmarks = typeof(IBenchmark).Assembly.GetTypes()
    .Where(type => type.IsClass && type.IsAssignableTo(typeof(IBenchmark)))
    .Select(type => (IBenchmark)Activator.CreateInstance(type)!)
    .OrderBy(benchmark => benchmark.Name, StringComparer.Ordinal)
    .ToArray();

if (benchmarks.FirstOrDefault(benchmark => benchmark.Name == args.FirstOrDefault()) is not { } chosen)
{
    Console.Error.WriteLine($"Usage: Bench NAME, one of: {string.Join(", ", benchmarks.Select(benchmark => benchmark.Name))}");
    return 1;
}
if (args.Contains("--help"))
{
    Console.WriteLine(Usage.Of(chosen));
    return 0;
}
// figures would drown in what the game tells of itself
Log.Filter = LogLevel.Warn;
try
{
    chosen.Run(args[1..]);
    return 0;
}
catch (Exception e) when (Usage.IsAboutArguments(e))
{
    Console.Error.WriteLine($"{(e is IndexOutOfRangeException ? "An argument is missing." : e.Message)}\n{Usage.Of(chosen)}");
    return 2;
}
