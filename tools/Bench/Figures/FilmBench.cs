using HV;
using Platform.Desktop;

namespace Bench.Figures;

/// <summary>Films of what players do in a real match, one row of pictures each: "films FILE [--seed S] [--skip N] [--pictures N] [--span BEFORE,AFTER] [--from side|front|tv] NAME..." or "all".</summary>
public sealed class FilmBench : IBenchmark
{
    public string Name => "films";

    public void Run(string[] args)
    {
        var names = new List<string>();
        int[]? span = null;
        var (seed, skip, pictures, view) = (1UL, 0, 8, "side");
        for (var i = 1; i < args.Length; i++)
        {
            if (args[i] == "--seed") seed = ulong.Parse(args[++i]);
            else if (args[i] == "--skip") skip = int.Parse(args[++i]);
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
        var match = new DressedMatch(20101, 20102);
        match.Dress();
        var sheet = new ContactSheet(test, match, view);
        foreach (var name in names.Contains("all") ? Situations.All.Select(s => s.Name) : names)
        {
            var situation = Array.Find(Situations.All, s => s.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) ?? throw new ArgumentException($"nothing is called {name}");
            if (span is [var before, var after]) situation = situation with { Before = before, After = after };
            if (Film.Take(situation, seed, skip, pictures) is { } film) sheet.Add(film);
            else Console.WriteLine($"{name} does not happen");
        }
        sheet.Save(args[0]);
        while (test.Errors.Count > 0) test.Expect(test.Errors[0]);
    }
}
