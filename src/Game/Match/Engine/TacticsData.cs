/*
 * Holds a team's twelve tactical numbers as one value and writes them out for the engine. ToText
 * joins one XML element per number, in a fixed order and without an enclosing root.
 * SoccerMatchAI.ChangeTactics calls it and sends the text along with the team's id.
 */
using System.Globalization;

namespace HV;

/// <summary>How a team dribbles, and how it stands in defence and attack.</summary>
public record struct TacticsData(
    float Dribble_Centermagnet, float Dribble_Offensiveness,
    float Position_Defense_Depth_Factor, float Position_Defense_Microfocus_Strength, float Position_Defense_Midfieldfocus,
    float Position_Defense_Sidefocus_Strength, float Position_Defense_Width_Factor,
    float Position_Offense_Depth_Factor, float Position_Offense_Microfocus_Strength, float Position_Offense_Midfieldfocus,
    float Position_Offense_Sidefocus_Strength, float Position_Offense_Width_Factor)
{
    /// <summary>As the engine is told.</summary>
    public readonly string ToText() => string.Concat(
        Element("dribble_centermagnet", Dribble_Centermagnet),
        Element("dribble_offensiveness", Dribble_Offensiveness),
        Element("position_defense_depth_factor", Position_Defense_Depth_Factor),
        Element("position_defense_microfocus_strength", Position_Defense_Microfocus_Strength),
        Element("position_defense_midfieldfocus", Position_Defense_Midfieldfocus),
        Element("position_defense_sidefocus_strength", Position_Defense_Sidefocus_Strength),
        Element("position_defense_width_factor", Position_Defense_Width_Factor),
        Element("position_offense_depth_factor", Position_Offense_Depth_Factor),
        Element("position_offense_microfocus_strength", Position_Offense_Microfocus_Strength),
        Element("position_offense_midfieldfocus", Position_Offense_Midfieldfocus),
        Element("position_offense_sidefocus_strength", Position_Offense_Sidefocus_Strength),
        Element("position_offense_width_factor", Position_Offense_Width_Factor));

    /// <summary>
    /// The invariant culture keeps the decimal point: .5 is written as 0.5 even where the system's
    /// language would write 0,5. Very small values come out with an exponent, such as 1E-05. The
    /// name goes into both tags unescaped, so it must be a valid XML name.
    /// </summary>
    private static string Element(string name, float value) => string.Create(CultureInfo.InvariantCulture, $"<{name}>{value}</{name}>");
}
