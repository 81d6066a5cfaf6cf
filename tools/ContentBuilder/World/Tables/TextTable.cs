using ContentBuilder.World.Competitions;

namespace ContentBuilder.World.Tables;

/// <summary>Displayed names of countries and competitions in all languages. Clubs are called the same everywhere but at home.</summary>
internal static class TextTable
{
    private const string Languages = "EN,FR,IT,DE,ES,JA,PT,RU,ZH_CN,ZH_TW,ZH_HK,KO,AR,NL,TR,ID,TH,VI,EN_GB,FA,PL,SV,HI";

    /// <summary>What follows a country's name for its women's team, in the order of the languages.</summary>
    private const string WomensMarks =
        " (W), (F), (F), (F), (F),\u200B女子, (F), (Ж),\u200B女足,\u200B女足,\u200B女足, 여자, (سيدات), (V), (K), Putri, (หญิง), (Nữ), (W), (زنان), (K), (D), (महिला)";

    public static void Write(FootballWorld world, string folder)
    {
        var names = Data.Table("competition_names.csv").ToDictionary(r => r[0]);
        var editions = world.Cups.SelectMany(cup => cup.Editions.Select(e => Edition(names[cup.Key], cup, e)));
        var nations = Data.Table("nation_names.csv").ToList();
        var women = Nation.All.Where(n => n.WomenId > 0).Select(n => Women(nations.Single(row => row[0] == n.Name)));
        var competitions = League.All.Select(l => names[l.Key]).Concat(world.Cups.Select(c => names[c.Key]));
        CsvFile.Write(Path.Combine(folder, "gamedata/strings.csv"), $"id,{Languages}",
            [.. nations, .. women, .. competitions, .. editions, .. Data.Table("club_names.csv").Select(Club)]);
    }

    private static IEnumerable<string> Women(List<string> nation) =>
        nation.Skip(1).Zip(WomensMarks.Split(','), static (name, mark) => name + mark).Prepend(nation[0] + "_W");

    /// <summary>A club's own script is used where its language is read.</summary>
    private static IEnumerable<string> Club(List<string> row) =>
        Languages.Split(',').Select(language => language == row[1] ? row[2] : row[0]).Prepend(row[0]);

    /// <summary>Tournaments of national teams carry their year.</summary>
    private static IEnumerable<string> Edition(List<string> name, Cup cup, Edition edition) =>
        name.Skip(1).Select(text => cup.Kind == CupKind.National ? $"{text} {edition.Id}" : text).Prepend($"{cup.Key}_{edition.Id}");
}
