using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;

namespace ContentBuilder.Stadium;

/// <summary>One of the people of whom the crowd is made, as round limbs. He stands at the origin and looks towards +z.</summary>
/// <param name="Number">Even ones wear the club's colours. The first ones sit, the next ones stand, the last ones are at work.</param>
internal readonly record struct Spectator(int Number)
{
    public const int FirstStanding = 44, FirstSteward = 60, FirstPhotographer = 62, Count = 64;

    public readonly record struct Limb(Vector3 From, Vector3 To, float Radius, Vector3 Colour);

    /// <summary>The game puts the two colours of the club in the place of these.</summary>
    public static readonly Vector3 First = new(1, 0, 1), Second = new(0, 0, 1);

    private static readonly Vector3 Lens = Rgb(0xD8D8D2), Black = Rgb(0x17181C);
    private static readonly Vector3[] Coats =
        Many(0x1B2436, 0x26282E, 0x50545E, 0x3C5278, 0x6E5A48, 0x1E2026, 0xD9D6CE, 0x4A5638, 0x7C2F2C, 0x2F3A52, 0x8E9BB0, 0xA88A5C, 0x2C5A66);
    private static readonly Vector3[] Trousers = Many(0x26344E, 0x1C1E24, 0x3A4C6C, 0x4C4840);
    private static readonly Vector3[] Skins = Many(0xEBC0A0, 0xE6B494, 0xE2B08C, 0xD9A27E, 0xB07550, 0x7A4A30);
    private static readonly Vector3[] Hair = Many(0x2A1D15, 0x4A3220, 0x15120F, 0x1E1814, 0xB08A50, 0x8C8680, 0x6A3A1E);

    public bool Sits => Number is < FirstStanding or >= FirstPhotographer;
    private bool Works => Number >= FirstSteward;
    private Vector3 Skin => Pick(Skins, 7);

    private Vector3 Shirt => Number switch
    {
        >= FirstPhotographer => Number % 2 == 0 ? Rgb(0x3A7CC8) : Rgb(0x8A8F98),
        >= FirstSteward => Number % 2 == 0 ? Rgb(0xFF7A1A) : Rgb(0xDDF02A),
        _ when Number % 2 == 0 => (Number % 8 == 6 ? Second : First) * (.8f + .2f * Of(5)),
        _ => Coats[Number / 2 % Coats.Length],
    };

    public IEnumerable<Limb> Limbs(bool cheers)
    {
        cheers &= !Works;
        var sits = Sits && !cheers;
        var hips = sits ? new Vector3(0, .54f, -.16f) : new Vector3(0, .84f + .08f * Of(1), 0);
        var neck = hips + new Vector3((Of(2) - .5f) * .12f, .46f + .07f * Of(3), sits ? .24f * Of(4) - .04f : 0);
        return [.. Legs(hips, sits), .. Trunk(hips, neck), .. Arms(neck, cheers), .. Head(neck + new Vector3((Of(13) - .5f) * .05f, .17f, .03f), cheers)];
    }

    private IEnumerable<Limb> Legs(Vector3 hips, bool sits)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var knee = sits ? new Vector3(side * .14f, .5f, .22f) : new Vector3(side * .11f, .48f, .02f);
            yield return new(hips + new Vector3(side * .09f, -.04f, 0), knee, .085f, Pick(Trousers, 14));
            yield return new(knee, knee with { Y = .06f }, .065f, Pick(Trousers, 14));
        }
    }

    private IEnumerable<Limb> Trunk(Vector3 hips, Vector3 neck)
    {
        var (across, girth) = (new Vector3(.07f, 0, 0), .12f + .025f * Of(15));
        var (waist, chest) = (hips + new Vector3(0, .07f, 0), neck - new Vector3(0, .1f, 0));
        yield return new(waist - across, chest - across, girth, Shirt);
        yield return new(waist + across, chest + across, girth, Shirt);
        if (Works || Of(12) > .4f) yield break;
        var scarf = Number % 2 == 0 ? Second : First;
        yield return new(neck + new Vector3(-.06f, .02f, .03f), neck + new Vector3(.06f, .02f, .03f), .075f, scarf);
        yield return new(neck + new Vector3(.06f, 0, .11f), waist + new Vector3(.08f, .1f, .15f), .045f, scarf);
    }

    private IEnumerable<Limb> Arms(Vector3 neck, bool cheers)
    {
        var sleeve = Works ? Black : Shirt;
        var bare = !Works && Number % 2 == 0 && Of(16) < .6f;
        foreach (var side in new[] { -1, 1 })
        {
            var (elbow, hand) = ArmPose(side, cheers);
            var mirror = new Vector3(side, 1, 1);
            yield return new(neck + new Vector3(side * .18f, -.07f, 0), neck + elbow * mirror, .06f, sleeve);
            yield return new(neck + elbow * mirror, neck + hand * mirror, .047f, bare ? Skin : sleeve);
            yield return new(neck + hand * mirror, neck + hand * mirror, .052f, Skin);
        }
        if (Number >= FirstPhotographer) yield return new(neck + new Vector3(0, .16f, .14f), neck + new Vector3(0, .18f, .36f), .07f, Lens);
        if (!cheers || Of(8) >= .3f) yield break;
        // a scarf between both hands
        for (var i = 0; i < 4; i++)
            yield return new(neck + new Vector3(i * .13f - .26f, .5f, .06f), neck + new Vector3(i * .13f - .13f, .5f, .06f), .07f, i % 2 == 0 ? First : Second);
    }

    /// <summary>Elbow and hand from the neck, as for the arm at +x.</summary>
    private (Vector3 Elbow, Vector3 Hand) ArmPose(int side, bool cheers) => Of(8) switch
    {
        _ when Number >= FirstPhotographer => (new(.22f, -.2f, .16f), new(.08f, .1f, .22f)),
        var kind when cheers && (kind < .75f || side > 0) => (new(.29f, .2f, .04f), new(.33f, .5f, .06f)),
        < .3f => (new(.23f, -.33f, .08f), new(-.05f, -.27f, .19f)),
        < .5f when !Works => (new(.22f, -.3f, .12f), new(.04f, -.06f, .24f)),
        _ => (new(.24f, -.34f, .02f), new(.15f, -.48f, .2f)),
    };

    private IEnumerable<Limb> Head(Vector3 middle, bool cheers)
    {
        yield return new(middle - new Vector3(0, .035f, -.01f), middle + new Vector3(0, .02f, 0), .092f, Skin);
        var crown = middle + new Vector3(0, .05f, -.022f);
        var (cover, isLong) = (Of(10) < .18f && !Works ? First : Pick(Hair, 11), Of(9) < .25f);
        yield return new(crown, crown - new Vector3(0, .03f, .015f), .1f, cover);
        var face = new Face(Skin, Pick(Hair, 11), Bearded: !isLong && Of(19) < .22f, Of(18));
        foreach (var feature in face.Features(middle, shouts: cheers && Of(17) < .7f)) yield return feature;
        if (isLong) yield return new(crown - new Vector3(0, .04f, .03f), crown - new Vector3(0, .2f, .05f), .11f, Pick(Hair, 11));
    }

    private Vector3 Pick(Vector3[] colours, int what) => colours[(int)(Of(what) * (colours.Length - .01f))];
    private float Of(int what) => Noise.Hash(Number * 31 + what * 1013, what);
    private static Vector3[] Many(params int[] colours) => Array.ConvertAll(colours, Rgb);
}
