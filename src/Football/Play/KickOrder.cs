using System.Numerics;

namespace Football;

/// <summary>A kick that a man means to make as soon as the ball is at his foot or head.</summary>
internal struct KickOrder
{
    public KickKind Kind;
    public Vector2 Target;

    /// <summary>The height aimed at, for shots.</summary>
    public float Height;

    /// <summary>From 0 to 1 for shots; a factor on the ideal speed for passes, which 0 leaves as it is.</summary>
    public float Power;

    /// <summary>Bends right when positive, from -1 to 1.</summary>
    public float Curl;

    /// <summary>Topspin of a shot, from 0 to 1.</summary>
    public float Dip;

    public Man? Receiver;

    /// <summary>The chance he gives a pass to arrive.</summary>
    public float Chance;

    /// <summary>The step in which he decided it.</summary>
    public int Since;

    /// <summary>Decided by the user, who waits for it.</summary>
    public bool ByUser;

    public readonly bool Waiting => Kind != KickKind.None;
}
