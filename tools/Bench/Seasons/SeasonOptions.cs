namespace Bench.Seasons;

internal sealed record SeasonOptions(bool IsMaster = false, int Career = 0, int Seasons = 5, string Manager = "idle", int Seed = 1, bool Json = false)
{
    public static SeasonOptions Parse(string[] args)
    {
        var options = new SeasonOptions();
        for (var i = 0; i < args.Length; i++)
        {
            options = args[i] switch
            {
                "--mode" when args[i + 1] is "club" or "master" => options with { IsMaster = args[++i] == "master" },
                "--career" => options with { Career = int.Parse(args[++i]) },
                "--seasons" => options with { Seasons = Math.Max(int.Parse(args[++i]), 1) },
                "--manager" => options with { Manager = args[++i] },
                "--seed" => options with { Seed = int.Parse(args[++i]) },
                "--json" => options with { Json = true },
                _ => throw new ArgumentException($"{args[i]} is not understood."),
            };
        }
        return options;
    }
}
