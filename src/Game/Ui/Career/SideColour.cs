namespace HV;

/// <summary>The colour that stands for a kit behind white text.</summary>
public static class SideColour
{
    private static readonly Color Night = Color.Parse("2B3A5D");

    private const float White = .8f, Lightest = .4f, Darkest = .1f;

    /// <summary>A white shirt leaves it to the shorts.</summary>
    public static Color Of(int jersey)
    {
        var (coat, shorts) = TeamAvatarHelper.GetTeamCoatShortColor(jersey);
        var colour = Light(coat) > White && Light(shorts) < White ? shorts : coat;
        var light = Light(colour);
        if (light < Darkest) return Color.Lerp(colour, Night, .7f);
        var dim = MathF.Min(1, Lightest / light);
        return new Color(colour.R * dim, colour.G * dim, colour.B * dim);
    }

    private static float Light(Color c) => .3f * c.R + .59f * c.G + .11f * c.B;
}
