namespace Platform;

// What scripts add to the pose of a clip, each time it was set.
public sealed partial class Animator
{
    // farther, a neck doesn't turn
    private const float WidestLook = 75;

    private bool open;

    /// <summary>Turns the head to a point, as far as a neck can. Like the next two only within OnAnimatorIk.</summary>
    public void LookAt(Vector3 point, float weight)
    {
        CheckOpen();
        int neck = skeleton.Find(Humanoid.Name(Humanoid.Neck)), head = skeleton.Find(Humanoid.Name(Humanoid.Head));
        if (head < 0) return;
        var body = neck >= 0 ? skeleton.Forward(neck) : Transform.Forward;
        var aim = Vector3.Normalize(point - skeleton[head].Position);
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(body, aim), -1, 1)) * 180 / MathF.PI;
        if (angle > WidestLook) aim = Vector3.Transform(body, Quaternion.Slerp(Quaternion.Identity, Turn.FromTo(body, aim), WidestLook / angle));
        // the neck takes a part of the way
        if (neck >= 0) TurnTo(neck, head, aim, weight * .4f);
        TurnTo(head, head, aim, weight);
    }

    /// <summary>
    /// Brings a hand to a place and turns it, each as far as its weight says.
    /// A hand turned by the identity rests as in a model that isn't turned.
    /// </summary>
    public void Hand(bool left, Vector3 point, Quaternion rotation, float pointWeight, float rotationWeight)
    {
        CheckOpen();
        var id = left ? Humanoid.LeftHand : Humanoid.RightHand;
        int hand = skeleton.Find(Humanoid.Name(id)), elbow = skeleton.Find(Humanoid.Name(id - 2)), shoulder = skeleton.Find(Humanoid.Name(id - 4));
        if (hand < 0 || elbow < 0 || shoulder < 0) return;
        var turned = Quaternion.Slerp(skeleton[hand].Rotation, skeleton.Turned(hand, rotation), rotationWeight);
        Limb.Reach(skeleton[shoulder], skeleton[elbow], skeleton[hand], Vector3.Lerp(skeleton[hand].Position, point, pointWeight));
        skeleton[hand].Rotation = turned;
    }

    /// <summary>Turns a bone against its parent.</summary>
    public void SetBone(int humanoidId, Quaternion local)
    {
        CheckOpen();
        if (Bone(humanoidId) is { } bone) bone.Transform.LocalRotation = local;
    }

    private void TurnTo(int bone, int eyes, Vector3 aim, float weight)
    {
        var turn = Quaternion.Slerp(Quaternion.Identity, Turn.FromTo(skeleton.Forward(eyes), aim), weight);
        skeleton[bone].Rotation = turn * skeleton[bone].Rotation;
    }

    private void TellIk()
    {
        open = true;
        try
        {
            for (var i = 0; i < Owner.Components.Count; i++)
            {
                var c = Owner.Components[i];
                if (c.IsOn && (c.Type.Callbacks & Callback.OnAnimatorIk) != 0) c.OnAnimatorIk(0);
            }
        }
        finally
        {
            open = false;
        }
    }

    private void CheckOpen()
    {
        if (!open) throw new InvalidOperationException("Clips would undo this: set bones only within OnAnimatorIk.");
    }
}
