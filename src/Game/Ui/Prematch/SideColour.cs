namespace HV;

/// <summary>The colour that stands for a kit behind white text.</summary>
public static class SideColour
{
    private static readonly Color Night = Color.Parse("2B3A5D");

    private const float Colourful = .25f, Lightest = .44f, Darkest = .1f;

    /// <summary>White and yellow shirts leave it to the shorts, or to their pattern: darkened they would look grey or muddy.</summary>
    public static Color Of(int jersey)
    {
        var (coat, shorts) = TeamAvatarHelper.GetTeamCoatShortColor(jersey);
        var colour = new[] { coat, shorts, TeamAvatarHelper.GetShirtColors(jersey).Second }.FirstOrDefault(IsRich, Light(coat) < Light(shorts) ? coat : shorts);
        var light = Light(colour);
        if (light < Darkest) return Color.Lerp(colour, Night, .7f);
        var dim = MathF.Min(1, Lightest / light);
        return new Color(colour.R * dim, colour.G * dim, colour.B * dim);
    }

    private static float Light(Color c) => .3f * c.R + .59f * c.G + .11f * c.B;

    private static bool IsRich(Color c)
    {
        var yellow = c is { R: > .5f, G: > .6f, B: < .5f };
        return !yellow && MathF.Max(c.R, MathF.Max(c.G, c.B)) - MathF.Min(c.R, MathF.Min(c.G, c.B)) > Colourful;
    }
}
