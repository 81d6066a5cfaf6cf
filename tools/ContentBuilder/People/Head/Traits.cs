using static ContentBuilder.People.FaceFeature;

namespace ContentBuilder.People;

/// <summary>
/// The blend shapes after the moods: what parts the men of one region from each other. The game gives each face every trait at a
/// weight between -100, its opposite, and 100.
/// </summary>
public static class Traits
{
    public static readonly (string Name, (FaceFeature Feature, float Amount)[] Features)[] All =
    [
        ("long", [(FaceLength, 1.3f), (Width, -.4f)]),
        ("broad", [(Width, .55f), (Cheekbones, .5f)]),
        ("jaw", [(JawWidth, .8f), (CheekFullness, -.5f)]),
        ("chin", [(ChinForward, .9f), (ChinLength, .6f)]),
        ("cheeks", [(CheekFullness, .45f)]),
        ("neck", [(NeckWidth, .6f)]),
        ("nose", [(NoseLength, .8f), (NoseBridge, .4f)]),
        ("wings", [(NoseWidth, .55f)]),
        ("bridge", [(NoseBridge, .6f), (NoseTip, -.6f)]),
        ("brow", [(Brow, .8f), (BrowHeight, -.9f)]),
        ("tilt", [(BrowTilt, .7f)]),
        ("lids", [(EyeOpening, .4f)]),
        ("apart", [(EyeDistance, .6f)]),
        ("slant", [(EyeSlant, .6f)]),
        ("lips", [(Lips, .7f)]),
        ("mouth", [(MouthWidth, .9f)]),
        ("corners", [(MouthCorners, .55f)]),
        ("ears", [(Ears, 1.2f)]),
    ];
}
