using HV;
using Platform.Desktop;

namespace Bench.Figures;

/// <summary>
/// Films of what players do in a real match, one row of pictures each: films FILE [--seed S] [--skip N] [--takes N] [--pictures N]
/// [--span BEFORE,AFTER] [--from side|front|tv] NAME..., or all; without a name it lists them.
/// </summary>
public sealed class FilmBench : IBenchmark
{
    /// <summary>What doesn't happen in one match is looked for in the next.</summary>
    private const ulong MostMatches = 40;

    public string Name => "films";

    public void Run(string[] args)
    {
        var names = new List<string>();
        int[]? span = null;
        var (seed, skip, takes, pictures, view) = (1UL, 0, 1, 7, "side");
        for (var i = 1; i < args.Length; i++)
        {
            if (args[i] == "--seed") seed = ulong.Parse(args[++i]);
            else if (args[i] == "--skip") skip = int.Parse(args[++i]);
            else if (args[i] == "--takes") takes = int.Parse(args[++i]);
            else if (args[i] == "--pictures") pictures = int.Parse(args[++i]);
            else if (args[i] == "--span") span = Array.ConvertAll(args[++i].Split(','), int.Parse);
            else if (args[i] == "--from") view = args[++i];
            else names.Add(args[i]);
        }
        if (names.Count == 0)
        {
            Console.WriteLine(string.Join(' ', Situations.All.Select(s => s.Name)));
            return;
        }
        using var test = DesktopTest.Pictures(ContactSheet.Wide, ContactSheet.High);
        Template.Use(typeof(PlayerRender).Assembly);
        PlayerSetting.Savepath = Path.Combine(Device.DataFolder, "save");
        new SceneObject("settings").Add<PlayerSetting>();
        GameData.Load(true);
        TeamAvatarHelper.Load();
        var teams = new DressedMatch(20101, 20102);
        teams.Dress();
        var sheet = new ContactSheet(test, teams, view);
        foreach (var name in names.Contains("all") ? Situations.All.Select(s => s.Name) : names)
        {
            var situation = Situations.Find(name) ?? throw new ArgumentException($"Nothing is called {name}; films FILE lists the names.");
            if (span is [var before, var after]) situation = situation with { Before = before, After = after };
            for (var take = 0; take < takes; take++)
            {
                if (Take(situation, seed, skip + take, pictures) is { } film) sheet.Add(film);
                else Console.WriteLine($"{name} does not happen");
            }
        }
        sheet.Save(args[0]);
        while (test.Errors.Count > 0) test.Expect(test.Errors[0]);
    }

    private static Film? Take(Situation situation, ulong seed, int skip, int pictures)
    {
        for (var match = 0UL; match < MostMatches; match++)
            if (Film.Take(situation, seed + match, match == 0 ? skip : skip % 3, pictures) is { } film) return film;
        return null;
    }
}
