using System.Numerics;

namespace Football;

/// <summary>What the simulation says about one man at one step; the poser makes a body of it. Engine axes: x along, y across, z up.</summary>
public struct BodyState
{
    public Vector2 Position, Velocity;

    /// <summary>Where he faces, in radians from +x towards +y.</summary>
    public float Heading;

    /// <summary>His height in metres.</summary>
    public float Height;

    public BodyAction Action;

    /// <summary>Steps since the action began, and the step within it at which foot, head or hands meet the ball.</summary>
    public int ActionStep, ContactStep;

    /// <summary>Steps from the action's beginning to its end; by then a fallen man is up again. 0 if it just goes on.</summary>
    public int ActionLength;

    /// <summary>Where the contact happens, in pitch coordinates; a dive stretches towards it.</summary>
    public Vector3 Contact;

    /// <summary>The action uses the left foot or goes to his left.</summary>
    public bool Left;

    /// <summary>He was moved by a restart or a cutscene, not by his legs.</summary>
    public bool Teleported;

    /// <summary>The ball is at his feet, or just ahead of them.</summary>
    public bool HasBall;

    /// <summary>He is about to kick the ball, or has just done so, in a direction measured like his heading.</summary>
    public bool Kicks;
    public float Target;

    /// <summary>A goalkeeper who may take the ball into his hands.</summary>
    public bool Handles;

    /// <summary>What he looks at, unless it is the ball.</summary>
    public Vector3? Sight;

    /// <summary>The same for all men of one side.</summary>
    public int Team;

    /// <summary>Referee and linesmen keep away from the ball.</summary>
    public bool Official;

    /// <summary>The user steers him, and must see at once what he does.</summary>
    public bool Steered;

    /// <summary>The ball is dead, or in somebody's hands.</summary>
    public bool Waits;

    /// <summary>He runs behind the defence and wants the ball.</summary>
    public bool Runs;

    /// <summary>Keepers, linesmen and men who face the ball closely step sideways where others would turn.</summary>
    public bool Square;

    /// <summary>How much a keeper expects a shot, 0 to 1.</summary>
    public float Guard;

    /// <summary>0 fresh to 1 exhausted.</summary>
    public float Fatigue;
}
