namespace HV;

public enum CameraType
{
    SideNear,
    SideMiddle,
    SideFar,

    /// <summary>Behind the ball at a set piece.</summary>
    Placement,

    HalfMatch,
    ThrowIn,
}
