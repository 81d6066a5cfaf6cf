using System.Numerics;
using ContentBuilder.Pictures.Drawing;
using ContentBuilder.World.Kits;

namespace ContentBuilder.Pictures.Badges;

/// <summary>A club's colours in the parts that they play on its badge.</summary>
internal sealed class CrestColours
{
    /// <summary>A light rim is seen on dark grounds and edged with a dark line on light ones.</summary>
    private const float IsLight = .42f;

    private readonly Vector3 second, third;

    public CrestColours(TeamColours colours)
    {
        (Ground, second, third) = (colours.First.Parts, colours.Second.Parts, colours.Third.Parts);
        Pattern = Ink.Contrast(Ground, second) > 1.25f ? second : third;
        Rim = new[] { third, second }.Where(c => Ink.Light(c) > IsLight && Ink.Contrast(c, Ground) > 1.5f).Append(Ink.White).First();
        Bar = Ink.Contrast(Ground, second) > 1.8f && second != Rim ? second : Ink.Light(Ground) > .25f ? Ink.Dark : Vector3.Lerp(Ground, Ink.Dark, .6f);
        Line = Ink.Light(Ground) > .3f ? Ink.On([Ground, Rim], 2.5f, second, third) : Vector3.Lerp(Ground, Ink.Dark, .55f);
    }

    public Vector3 Ground { get; }
    public Vector3 Pattern { get; }

    /// <summary>Outermost, always light.</summary>
    public Vector3 Rim { get; }

    /// <summary>Between the rim and the ground.</summary>
    public Vector3 Line { get; }

    /// <summary>Of bars, rings and other places for letters.</summary>
    public Vector3 Bar { get; }

    /// <summary>For a figure or letters on these grounds.</summary>
    public Vector3 On(params ReadOnlySpan<Vector3> grounds) => Ink.On(grounds, 3, third, second, Ground);
}
