/*
 * Lists the logos of all competitions as plain data, which LogoPaint turns into pictures. All
 * joins one logo per league, a cup and a super cup per nation, and the entries of Worldwide.
 * Leagues and national cups take figures and colours from Countries by the nation's name, so each
 * nation needs an entry there, or the lookup throws. The list is built anew on each access.
 */
using System.Numerics;
using ContentBuilder.Geometry;
using ContentBuilder.Pictures.Drawing;
using ContentBuilder.World;
using ContentBuilder.World.Competitions;

namespace ContentBuilder.Pictures.Logos;

/// <summary>The logo of a competition: what its name says, on the ground of its kind.</summary>
/// <param name="Flag">Null when it is played in more than one country.</param>
/// <param name="Letter">Of the lower levels.</param>
internal sealed record Logo(string Name, LogoForm Form, string Figure, Vector3 Ground, Metal Metal, string? Flag = null, string Letter = "")
{
    /// <summary>Figures for league and super cup, and for the cup; the ground's colour.</summary>
    private static readonly Dictionary<string, (string League, string Cup, int Ground)> Countries = new()
    {
        ["England"] = ("crown", "lantern", 0x4A1E8C),
        ["Spain"] = ("gatehouse", "flower", 0xC21A2B),
        ["Germany"] = ("oak_leaf", "trophy", 0x16181F),
        ["Italy"] = ("sunrise", "diamond", 0x0C55A8),
        ["Brazil"] = ("flower", "sailboat", 0x0B7A3B),
        ["Argentina"] = ("daffodil", "sun_face", 0x2F86C6),
        ["Japan"] = ("sun", "torch", 0xB01030),
        ["South_Korea"] = ("polar_star", "wheat", 0x0B3C8A),
    };

    /// <summary>
    /// The keys become the logos' names. Champions and InterCup of a continent share figure and
    /// colour and differ in form. A figure with a slash names its own folder, others lie in
    /// Figures.
    /// </summary>
    private static readonly Dictionary<string, (LogoForm Form, string Figure, int Ground)> Worldwide = new()
    {
        ["Europe_Champions"] = (LogoForm.Star, "polar_star", 0x14298C),
        ["South_America_Champions"] = (LogoForm.Star, "stars", 0x0A6E5C),
        ["Asia_Champions"] = (LogoForm.Star, "lotus", 0x8A1D6B),
        ["Europe_InterCup"] = (LogoForm.Shield, "polar_star", 0x14298C),
        ["South_America_InterCup"] = (LogoForm.Shield, "stars", 0x0A6E5C),
        ["Asia_InterCup"] = (LogoForm.Shield, "lotus", 0x8A1D6B),
        ["ClubWorldCup"] = (LogoForm.Laurel, "planet", 0x101B45),
        ["worldCup"] = (LogoForm.Laurel, "ball", 0x0D5A4A),
        ["worldCup_W"] = (LogoForm.Laurel, "ball", 0x9A1F78),
        ["Europe_Nations"] = (LogoForm.Round, "Maps/Europe", 0x1C3FA8),
        ["America_Nations"] = (LogoForm.Round, "Maps/Americas", 0xB5371C),
    };

    public static IEnumerable<Logo> All =>
        [.. League.All.Select(Of), .. LeagueNation.All.SelectMany(static n => (Logo[])[CupOf(n), SuperCupOf(n)]), .. Worldwide.Select(static w =>
            new Logo(w.Key, w.Value.Form, w.Value.Figure, Colours.Rgb(w.Value.Ground), Metal.Gold))];

    private static Logo Of(League league)
    {
        var country = Countries[league.Nation.Name];
        // Indexed by level, so levels may run from 0 to 2: gold for the top one, then silver and
        // bronze.
        Metal[] metals = [Metal.Gold, Metal.Silver, Metal.Bronze];
        var letter = league.Level == 0 ? "" : league.Letter.ToString();
        // The nation's name also names the flag's file.
        return new(league.Key, LogoForm.Hexagon, country.League, Colours.Rgb(country.Ground), metals[league.Level], league.Nation.Name, letter);
    }

    /// <summary>
    /// Takes the cup's own figure, so that it differs from the league and the super cup in more
    /// than its form.
    /// </summary>
    private static Logo CupOf(LeagueNation nation) =>
        new($"{nation.Name}_Cup", LogoForm.Round, Countries[nation.Name].Cup, Colours.Rgb(Countries[nation.Name].Ground), Metal.Silver, nation.Name);

    /// <summary>
    /// Shares the league's figure; form and name tell the two apart.
    /// </summary>
    private static Logo SuperCupOf(LeagueNation nation) =>
        new($"{nation.Name}_SuperCup", LogoForm.Shield, Countries[nation.Name].League, Colours.Rgb(Countries[nation.Name].Ground), Metal.Gold, nation.Name);
}
