/*
 * Turns names from the game's tables, and from the lists of sounds and spoken lines, into file
 * paths and reports those that don't exist. All pairs each kind of asset with a function that
 * derives its paths, and the private helpers pull the names out of the table cells. Building All
 * reads no table: Faults runs the function of its own kind and looks the results up in the content
 * files.
 */
using ContentBuilder.Sound;
using ContentBuilder.Sound.Speech;
using Schema.Rules;

namespace ContentBuilder.World.Checks;

/// <summary>Files that the tables and the code name; each that is missing is a fault.</summary>
internal sealed record AssetKind(string Name, Func<GameTables, IEnumerable<string>> Paths)
{
    private const string Atlas = "Assets/GameData/SpriteAtlas/", Textures = "Assets/Models/player2021/Textures/", Trophies = "Assets/Models/Trophy/";

    /// <summary>An empty frame, and flags of interface languages whose countries have no team.</summary>
    private static readonly string[] MoreFlags = ["00frame", "Chinese_Taipei", "China_Hong_Kong", "United_Kingdom"];

    /// <summary>
    /// One name may stand for several files: a digit style needs ten, 0.png to 9.png, and a trophy
    /// needs its prefab and two materials. The hair called hair_bald is left out, so it needs no
    /// texture.
    /// </summary>
    public static IReadOnlyList<AssetKind> All { get; } =
    [
        new("flags and badges", t => t.Teams.Select(team => team.Badge).Concat(MoreFlags).Select(flag => $"{Atlas}NationIcons/{flag}.png")),
        new("competition logos", t => Logos(t).Select(logo => $"{Atlas}2DTexture/{logo}.png")),
        new("kit marks", t => KitCells(t, 6, 8).Select(mark => $"{Atlas}AdLogo/{mark}.png")),
        new("shirts", t => KitCells(t, 1).Select(shirt => $"{Textures}clothup/{shirt}.png")),
        new("shorts", t => KitCells(t, 2).Select(shorts => $"{Textures}clothdown/{shorts}.png")),
        new("socks", t => KitCells(t, 3).Select(socks => $"{Textures}socks/{socks}.png")),
        new("shirt numbers", t => Places(t, p => p.DigitStyle)
            .SelectMany(style => Enumerable.Range(0, 10).Select(d => $"{Textures}coat_number/{style}/{d}.png"))),
        new("gloves", t => Places(t, p => p.Glove).Select(glove => $"{Textures}glove/{glove}.png")),
        new("skins", t => Looks(t, 1).Select(skin => $"{Textures}body/{skin}.png")),
        new("faces", t => Looks(t, 2).Select(face => $"{Textures}face/{face}.png")),
        new("hair", t => Looks(t, 3).Where(h => h != "hair_bald").Select(hair => $"{Textures}hair/{hair}.png")),
        new("beards", t => Looks(t, 5).Select(beard => $"{Textures}beard/{beard}.png")),
        new("eyes", t => Looks(t, 6).Select(eye => $"{Textures}eye/{eye}.png")),
        new("eyebrows", t => Looks(t, 7).Select(brow => $"{Textures}eyebrow/{brow}.png")),
        new("trophies", t => TrophyNames(t)
            .SelectMany(n => (string[])[$"{Trophies}prefab/{n}.xml", $"{Trophies}Material/{n}.mat", $"{Trophies}Material/{n}_locked.mat"])),
        new("sounds", _ => Clips.All.Select(clip => $"{SoundStep.Effects}/{clip.Name}.wav")),
        new("commentary", _ => SpokenLines.Select(line => $"{SoundStep.Commentary}/{line.Name}.wav")),
    ];

    /// <summary>
    /// Distinct gives a single fault for a file that several rows name. The files are looked up
    /// only while the caller enumerates the result.
    /// </summary>
    public IEnumerable<string> Faults(GameTables tables, ContentFiles files) =>
        Paths(tables).Distinct().Where(path => !files.Has(path)).Select(path => $"{Name}: {path} is missing");

    /// <summary>Without the speech engine there is no commentary, and nothing to miss.</summary>
    private static IReadOnlyList<Line> SpokenLines => SpeechEngine.IsInstalled ? Line.English : [];

    private static IEnumerable<string> Logos(GameTables t) =>
        t.Read("gamedata/League_new.csv").Select(l => l[5]).Concat(t.Read("gamedata/CupRulesConfig.csv").Select(c => c[8]));

    private static IEnumerable<string> TrophyNames(GameTables t) =>
        t.Read("gamedata/League_new.csv").SelectMany(l => (string[])[l[7], l[11], l[12]])
            .Concat(t.Read("gamedata/CupRulesConfig.csv").Select(c => c[15])).Distinct();

    /// <summary>
    /// Goes from each team that plays to its home and away kits, and on to the wanted cells of
    /// their rows. Only the part before the first | counts, so a|b gives a. A kit table that is
    /// missing throws in Read.
    /// </summary>
    private static IEnumerable<string> KitCells(GameTables t, params int[] cells) => t.Teams.Where(team => team.Plays)
        .SelectMany(team => (int[])[KitIds.Home(team.Id), KitIds.Away(team.Id)])
        .SelectMany(kit => t.Read($"teamAvatar/{kit}.csv"))
        .SelectMany(row => cells.Select(c => row[c].Split('|')[0]))
        .Distinct();

    /// <summary>
    /// An empty value means that the place needs no such file; unfiltered, it would become a path
    /// without a name.
    /// </summary>
    private static IEnumerable<string> Places(GameTables t, Func<StoredPlace, string> value) =>
        t.Squads.SelectMany(s => s).Select(value).Where(v => v.Length > 0).Distinct();

    /// <summary>
    /// Unlike Places, this keeps empty cells, so each cell used here has to name something.
    /// </summary>
    private static IEnumerable<string> Looks(GameTables t, int cell) => t.Read("gamedata/PlayerAppearance.csv").Select(r => r[cell]).Distinct();
}
