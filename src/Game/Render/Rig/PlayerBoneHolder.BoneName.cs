namespace Common;

public partial class PlayerBoneHolder
{
    /// <summary>The bones that the match engine turns, in its order.</summary>
    public enum BoneName
    {
        player, body, middle, neck,
        left_shoulder, left_elbow, left_hand, right_shoulder, right_elbow, right_hand,
        left_thigh, left_knee, left_ankle, right_thigh, right_knee, right_ankle,
        count,
    }
}
