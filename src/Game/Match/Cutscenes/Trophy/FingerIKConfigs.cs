namespace HV;

/// <summary>The grip of one hand: the local rotations of each finger's three bones, from the thumb to the little finger.</summary>
public sealed class FingerIKConfigs : Component
{
    public const int Fingers = 5;

    public Quaternion[] _1stPhalange = new Quaternion[Fingers];
    public Quaternion[] _2ndPhalange = new Quaternion[Fingers];
    public Quaternion[] _3rdPhalange = new Quaternion[Fingers];
}
