using System.Numerics;

namespace Football;

/// <summary>
/// A shot that a keeper has to deal with: when he can move, when the ball is there, how far he has to stretch.
/// </summary>
internal struct Save
{
    public Man? Keeper;
    public int ReactAt, ArriveAt;
    public Vector3 Point;
    public bool Diving, Reachable;

    /// <summary>Metres from his chest to the ball.</summary>
    public float Stretch;

    /// <summary>The shot comes from afar: he steps to where it will come down before he decides.</summary>
    public bool Waits;
}
