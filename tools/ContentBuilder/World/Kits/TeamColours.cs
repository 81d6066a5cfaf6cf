namespace ContentBuilder.World.Kits;

/// <summary>A team's colours, most important first. Badges use them too.</summary>
public readonly record struct TeamColours(Rgb First, Rgb Second, Rgb Third)
{
    /// <summary>From three names of the <see cref="Palette"/>, separated by blanks.</summary>
    public static TeamColours Parse(string names)
    {
        var colours = names.Split(' ').Select(Palette.Named).ToArray();
        return new(colours[0], colours[1], colours[2]);
    }
}
