namespace HV;

/// <summary>How each trophy is held: parallel lists with an entry for each trophy model.</summary>
public sealed class HoldCupIKConfigs : Component
{
    public const string Path = "Assets/Models/IKConfigs/IKHoldCupConfig.asset";

    public List<string> cupNames = [];

    /// <summary>The trophy under "Dummy_cup".</summary>
    public List<Vector3> cupLocalPos = [], cupLocalScale = [];
    public List<Quaternion> cupLocalRotation = [];

    /// <summary>The wrists, seen from the trophy.</summary>
    public List<Vector3> LeftHandIKPos = [], RightHandIKPos = [];
    public List<Quaternion> LeftHandIKRotation = [], RightHandIKRotation = [];

    public List<FingerIKConfigs> rightFinger = [], leftFinger = [];
}
