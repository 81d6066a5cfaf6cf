/*
 * Derives one trophy from each logo and adds three awards each for shooters and helpers. The
 * logo's form and flag choose the kind of trophy, and its figure and ground become emblem and
 * lacquer. TrophyModel later builds the mesh from these values alone.
 */
using ContentBuilder.Pictures.Logos;
using ContentBuilder.World.Competitions;

namespace ContentBuilder.Pictures.Trophies;

/// <param name="Variety">Chooses the shape of bowl, handles and base.</param>
/// <param name="Emblem">The figure that the competition has in its logo.</param>
/// <param name="Accent">The competition's colour, for lacquer.</param>
internal sealed record Trophy(string Name, TrophyForm Form, Coat Main, Coat Second, Coat Accent, string Emblem, int Variety)
{
    public static IEnumerable<Trophy> All => [.. Logo.All.Select(Of), .. Awards("shooter", "Figures/boot"), .. Awards("assist", "Figures/winged_foot")];

    private static Trophy Of(Logo logo)
    {
        var league = League.All.FirstOrDefault(l => l.Key == logo.Name);
        // Leagues come in threes from id 2 on: 2, 3 and 4 give country 0, and 5 gives 1. The -1 is
        // never used, as variety checks for a league first.
        var country = league == null ? -1 : (league.Id - 2) / 3;
        var form = FormOf(logo);
        Coat[] metals = [Coat.Gold, Coat.Silver, Coat.Bronze];
        var silver = form == TrophyForm.Lidded || (form is TrophyForm.Ribs or TrophyForm.Plate && logo.Flag == null);
        // A league's level picks its metal, so levels must stay within 0 to 2.
        var main = league != null ? metals[league.Level] : silver ? Coat.Silver : Coat.Gold;
        // Other competitions add up the character codes of their name, which gives the same shape
        // in each run, as a string's hash code would not. Both ways must stay non-negative, since
        // the value later picks from arrays by remainder.
        var variety = league != null ? country + league.Level * 3 : logo.Name.Sum(static c => c);
        return new(
            $"trophy_{logo.Name}", form, main, main == Coat.Gold ? Coat.Silver : Coat.Gold, new Coat(logo.Ground * .6f, 0),
            logo.Figure.Contains('/') ? logo.Figure : $"Figures/{logo.Figure}", variety);
    }

    /// <summary>
    /// A flag splits the round and shield forms into two trophies each; a star or hexagon gives the
    /// same trophy with or without one.
    /// </summary>
    private static TrophyForm FormOf(Logo logo) => logo.Form switch
    {
        LogoForm.Hexagon => TrophyForm.Handled,
        LogoForm.Round => logo.Flag == null ? TrophyForm.Jar : TrophyForm.Lidded,
        LogoForm.Shield => logo.Flag == null ? TrophyForm.Column : TrophyForm.Plate,
        LogoForm.Star => TrophyForm.Ribs,
        _ => logo.Name == "ClubWorldCup" ? TrophyForm.Planet : TrophyForm.Leaves,
    };

    /// <summary>
    /// A is gold, B silver and C bronze. The same number serves as variety, so the three also
    /// differ in their plinths.
    /// </summary>
    private static IEnumerable<Trophy> Awards(string name, string figure)
    {
        Coat[] metals = [Coat.Gold, Coat.Silver, Coat.Bronze];
        return Enumerable.Range(0, 3).Select(i => new Trophy($"{name}_{"ABC"[i]}", TrophyForm.Award, metals[i], metals[i], Coat.Black, figure, i));
    }
}
