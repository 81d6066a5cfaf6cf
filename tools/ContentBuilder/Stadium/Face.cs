using System.Numerics;
using static ContentBuilder.Geometry.Colours;

namespace ContentBuilder.Stadium;

/// <summary>What a spectator's face has besides skin, larger than life: the picture has a dozen points for it from ear to ear.</summary>
/// <param name="Luck">From 0 to 1, for what tells one face from another.</param>
internal readonly record struct Face(Vector3 Skin, Vector3 Hair, bool Bearded, float Luck)
{
    private static readonly Vector3 Pupil = Rgb(0x140E0C), Throat = Rgb(0x3E1012), Lip = new(.62f, .36f, .34f);

    /// <param name="middle">Of the head.</param>
    public IEnumerable<Spectator.Limb> Features(Vector3 middle, bool shouts)
    {
        var (apart, brow) = (.034f + .006f * Luck, .037f + .008f * Part(7));
        foreach (var side in new[] { -1, 1 })
        {
            yield return At(side * apart, .010f, .081f, side * apart, .0155f, Pupil);
            yield return At(side * (apart - .015f), brow, .080f, side * (apart + .015f), .009f, Hair * .6f);
        }
        yield return At(0, -.012f, .092f, 0, .0125f, Skin * 1.05f);
        if (Bearded) yield return At(-.026f, -.056f, .036f, .026f, .070f, Hair * .9f);
        var wide = .014f + .014f * Part(13);
        if (shouts) yield return At(-.008f, -.050f, .094f, .008f, .022f, Throat);
        else yield return At(-wide, -.048f, .101f, wide, .0095f, Skin * Lip);

        // level ones, as most of a face is
        Spectator.Limb At(float x, float y, float z, float toX, float radius, Vector3 colour) =>
            new(middle + new Vector3(x, y, z), middle + new Vector3(toX, y, z), radius, colour);
    }

    private float Part(int times) => Luck * times % 1;
}
