/*
 * Reads the finger pose of one hand into a FingerIKConfigs, and separately measures or restores a
 * model against the Template model. CheckFingerConfig looks at the first bone of each finger, not
 * at the joints further out. Bones are matched by child order, so both models need the same
 * hierarchy.
 */
namespace HV;

/// <summary>For whoever poses a grip by hand: reads the fingers of a posed model and compares it with a reference model.</summary>
public sealed class HoldCupIKConfigGenerator : Component
{
    /// <summary>
    /// The dot product of two unit quaternions is the cosine of half the angle between them:
    /// .9986295 is cos 3°, so a finger may be turned by up to 6°.
    /// </summary>
    private const float FarthestMetres = .02f, LeastLikeness = .9986295f;

    public HoldCupIKConfigs? configs;
    public SceneObject leftHand = null!, rightHand = null!, cup = null!;
    public SceneObject Template = null!, templateLeftHand = null!, templateRightHand = null!;

    private static IEnumerable<int> Fingers => Enumerable.Range(0, FingerIKConfigs.Fingers);

    /// <summary>
    /// Works for either hand. The hand's first five children must be the fingers from the thumb on,
    /// each bone's first child being the next joint.
    /// </summary>
    public static void GetFingerTransform(SceneObject hand, FingerIKConfigs rightFinger)
    {
        rightFinger._1stPhalange = [.. Fingers.Select(f => hand.Children[f].Transform.LocalRotation)];
        rightFinger._2ndPhalange = [.. Fingers.Select(f => hand.Children[f].Children[0].Transform.LocalRotation)];
        rightFinger._3rdPhalange = [.. Fingers.Select(f => hand.Children[f].Children[0].Children[0].Transform.LocalRotation)];
    }

    /// <returns>True when a finger differs from the reference model's.</returns>
    public bool CheckFingerConfig() =>
        Fingers.Any(f => Differ(leftHand.Children[f], templateLeftHand.Children[f]) || Differ(rightHand.Children[f], templateRightHand.Children[f]));

    /// <summary>Takes the whole pose of the reference model.</summary>
    public void Reset()
    {
        CopyPose(Template.Find("Bip01")!, Owner.Find("Bip01")!);
        var theirs = Template.Find("Dummy_cup")!.Transform;
        var ours = Owner.Find("Dummy_cup")!.Transform;
        ours.Position = theirs.Position;
        ours.Rotation = theirs.Rotation;
    }

    private static bool Differ(SceneObject a, SceneObject b) =>
        Vector3.Distance(a.Transform.LocalPosition, b.Transform.LocalPosition) > FarthestMetres
        || Quaternion.Dot(a.Transform.LocalRotation, b.Transform.LocalRotation) < LeastLikeness;

    /// <summary>
    /// Goes down both trees in step; Zip stops at the shorter list of children, so surplus bones
    /// keep their pose.
    /// </summary>
    private static void CopyPose(SceneObject from, SceneObject to)
    {
        to.Transform.LocalRotation = from.Transform.LocalRotation;
        to.Transform.LocalPosition = from.Transform.LocalPosition;
        foreach (var (source, copy) in from.Children.Zip(to.Children)) CopyPose(source, copy);
    }
}
