using System.Numerics;

namespace Football;

/// <summary>The last deliberate kick: who, to whom, and what became of it.</summary>
internal struct Flight
{
    public Man? Kicker, Receiver;
    public KickKind Kind;
    public int Since;
    public Vector2 From, Target;
    public float Chance;

    /// <summary>From a restart, which some rules treat differently.</summary>
    public GameMode Restart;

    /// <summary>A goalkeeper kicked or threw it out of his hands.</summary>
    public bool FromHands;

    /// <summary>Counted as a shot on target already.</summary>
    public bool OnTarget;
    public bool Headed;

    /// <summary>Someone touched the ball without mastering it.</summary>
    public bool Deflected;

    /// <summary>A free kick that must touch a second man before it counts as a goal.</summary>
    public bool Indirect;

    /// <summary>Someone has played the ball since.</summary>
    public bool Over;

    public readonly bool Open => Kicker is not null && !Over;

    /// <summary>A mate has played the ball to him, and it is still on its way.</summary>
    public readonly bool IsPassTo(Man man) => Open && Receiver == man && Kicker!.Side == man.Side;
}
