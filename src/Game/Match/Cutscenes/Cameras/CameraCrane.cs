namespace HV;

/// <summary>
/// On the cutscene camera. A recorded move gives its place and <see cref="aim"/> against the camera's parent,
/// so the same move can be shot anywhere on the pitch, or along with a man.
/// </summary>
[Order(101)]
public sealed class CameraCrane : Component
{
    private const float UsualNear = .3f;

    /// <summary>Where the stands begin, along and across the pitch.</summary>
    private const float EndStand = 62, SideStand = 43;

    /// <summary>The point that a recorded move looks at.</summary>
    public Vector3 aim;

    private Transform? subject;

    private Transform Foot => Transform.Parent!;
    private LensRoom Room => field ??= new LensRoom(this);

    /// <param name="scale">Above 1 the shot is wider.</param>
    /// <param name="heading">Turns the whole move about its place.</param>
    public void StandAt(Vector3 place, float scale = 1, Quaternion? heading = null)
    {
        subject = null;
        Foot.Position = place;
        Foot.Rotation = heading ?? Quaternion.Identity;
        Foot.LocalScale = new Vector3(scale, 1, scale);
    }

    /// <summary>Travels with a man who sets out in this direction.</summary>
    public void Follow(Transform man, Quaternion heading)
    {
        subject = man;
        Foot.Rotation = heading;
    }

    /// <summary>Nobody is left out of the picture any more.</summary>
    public void Rest() => Room.Reset();

    protected override void LateUpdate()
    {
        if (Get<Animator>()!.IsOn)
        {
            if (subject != null) Foot.Position = subject.Position.Flat();
            Transform.LookAt(Foot.ToWorld(aim));
        }
        // from among the seats it leaves out the rows before it, though never the grass
        var place = Transform.Position;
        var inStand = MathF.Max(MathF.Abs(place.X) - EndStand, MathF.Abs(place.Z) - SideStand);
        Get<Camera>()!.near = MathF.Max(UsualNear, MathF.Min(inStand, place.Y * 1.5f));
        Room.Clear();
    }
}
