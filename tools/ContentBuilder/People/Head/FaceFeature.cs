namespace ContentBuilder.People;

/// <summary>Smooth changes of a face, from which whole heads are mixed.</summary>
public enum FaceFeature
{
    Width, JawWidth, ChinLength, ChinForward, Cheekbones, CheekFullness, NoseWidth, NoseLength,
    NoseBridge, Brow, EyeOpening, EyeDistance, EyeSlant, MouthWidth, Lips, Ears,
    FaceLength, NeckWidth, BrowHeight, BrowTilt, MouthCorners, NoseTip,
}
