using Schema.Rules;

namespace HV;

/// <summary>A kit as the match camera sees it: too small for stripes, from any side, mostly shirt.</summary>
internal readonly struct KitView
{
    /// <summary>Kits are told apart at a glance from the second on, and not at all below the first.</summary>
    public const float Alike = 10, Clear = 20;

    /// <summary>Shorts help to tell two teams apart, but never alone.</summary>
    private const float ShortsWeight = .25f, MostOfShorts = 30;

    /// <summary>One side is seen now and then only, so it may look a little more like the others.</summary>
    private const float SideClearer = 1.4f;

    /// <summary>Plain shirts, each in the colour of the other's trim, are this clear; patterns take from it.</summary>
    private const float Swapped = 25;

    // by the pattern's number: how much of the shirt has its second colour
    private static readonly float[] Shares =
        [0, 0, .3f, .3f, .35f, .6f, .35f, .2f, .2f, .2f, 0, .5f, .25f, .4f, .2f, .5f, .25f, .15f, .2f, .4f, .25f, .5f];

    /// <summary>Of halves and quarters one side may show hardly more than one colour.</summary>
    private static readonly int[] Blocks = [4, 5, 11];

    private readonly float share;
    private readonly Vector3 mixed, first, second;
    private readonly Vector3[] sides;
    private readonly Vector3 shorts;

    /// <param name="pattern">The shirt's file name.</param>
    public KitView(string pattern, Color first, Color second, Color shorts)
    {
        _ = int.TryParse(pattern.Replace("jersey_up_white", "", StringComparison.Ordinal), out var number);
        share = ShareOf(number);
        mixed = Rgb(Color.Lerp(first, second, share));
        (this.first, this.second, this.shorts) = (Rgb(first), Rgb(second), Rgb(shorts));
        sides = Blocks.Contains(number) ? [this.first, this.second] : [this.first];
    }

    /// <summary>From 0 for kits that are taken for each other to 1.</summary>
    public float Clearness(KitView other) => Math.Clamp((Contrast(other) - Alike) / (Clear - Alike), 0, 1);

    /// <summary>How different the two look, from the sides that are most alike.</summary>
    public float Contrast(KitView other)
    {
        var rivals = other.sides;
        var whole = (SeenColour.Contrast(mixed, other.mixed) + SeenColour.Contrast(first, other.first)) / 2;
        var side = sides.Min(mine => rivals.Min(theirs => SeenColour.Contrast(mine, theirs))) * SideClearer;
        var shirtsAndShorts =
            MathF.Min(whole, side) * (1 - ShortsWeight) + MathF.Min(SeenColour.Contrast(shorts, other.shorts), MostOfShorts) * ShortsWeight;
        return MathF.Min(shirtsAndShorts, SwappedContrast(other));
    }

    /// <summary>
    /// A yellow shirt with much blue and a blue one with much yellow look alike, wherever the colours lie.
    /// Shirts that don't share both colours are far apart here.
    /// </summary>
    private float SwappedContrast(KitView other)
    {
        var colours = MathF.Max(SeenColour.Contrast(first, other.second), SeenColour.Contrast(second, other.first));
        var shares = (1 - share - other.share) * Swapped;
        return new Vector2(colours, shares).Length();
    }

    internal static float ShareOf(int pattern) => pattern < Shares.Length ? Shares[pattern] : 0;

    private static Vector3 Rgb(Color c) => new(c.R, c.G, c.B);
}
