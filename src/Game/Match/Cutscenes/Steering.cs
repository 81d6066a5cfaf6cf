namespace HV;

/// <summary>Moves a man's root by what his clip goes. An aim counts for one step: the clip then gives the direction, the aim the speed.</summary>
internal sealed class Steering(Transform player)
{
    private const float ArrivedWithin = .3f, TurnedWithinDegrees = 5;

    /// <summary>The share of a turn that one frame makes grows with the way gone in it.</summary>
    private const float TurnPerMetre = 5, LeastTurn = .2f, MostTurn = .5f;

    /// <summary>The cosine from which on he faces his target outright.</summary>
    private const float OnCourse = .93f;

    /// <summary>Men nearer than this many metres make room, at so many metres a second.</summary>
    private const float Elbowroom = .8f, SidestepSpeed = .9f;

    /// <summary>A camera below this height is in the way; a man sees it so many metres ahead and passes it at this distance.</summary>
    private const float HeadHeight = 2.5f, Foresight = 4, Berth = 2.2f;

    private Vector3? targetPosition;
    private Quaternion? playerTargetRotation;
    private float moveSpeed;

    public bool Aim(Vector3 target, Quaternion facing, float speed, float seconds)
    {
        moveSpeed = speed;
        targetPosition = target;
        var forward = Ground.Towards(Vector3.Zero, player.Forward);
        player.Rotation = Turn.LookAlong(forward);
        var share = Math.Clamp(seconds * speed * TurnPerMetre, LeastTurn, MostTurn);
        if (Vector3.Distance(player.Position, target) < ArrivedWithin) return Face(facing, share);
        var wanted = Ground.Towards(player.Position, target);
        var next = Turn.LookAlong(wanted);
        // by the angle, so that he also gets round from the very opposite direction
        var eased = Quaternion.Slerp(player.Rotation, next, share);
        playerTargetRotation = Vector3.Dot(Vector3.Transform(Vector3.UnitZ, eased), wanted) > OnCourse ? next : eased;
        return false;
    }

    public void Move(Vector3 way, Quaternion turn, float seconds)
    {
        player.Rotation = playerTargetRotation ?? Quaternion.Normalize(player.Rotation * turn);
        var place = targetPosition is { } target ? Approach(target, way, seconds) : player.Position + way;
        player.Position = place with { Y = MathF.Max(0, place.Y) };
        Reset();
    }

    public void GiveWay(Vector3 other, float seconds)
    {
        var overlap = Elbowroom - Vector3.Distance(other, player.Position);
        if (overlap > 0) player.Position += Ground.Towards(other, player.Position) * MathF.Min(overlap, SidestepSpeed * seconds);
    }

    public void PassBy(Vector3 lens, float seconds)
    {
        var forward = Ground.Towards(Vector3.Zero, player.Forward);
        var right = forward.Turned(90);
        var (ahead, beside) = (Vector3.Dot(lens - player.Position, forward), Vector3.Dot(lens - player.Position, right));
        if (lens.Y > HeadHeight || ahead is <= 0 or > Foresight || MathF.Abs(beside) >= Berth) return;
        player.Position -= right * (beside > 0 ? SidestepSpeed : -SidestepSpeed) * seconds;
    }

    public void Reset()
    {
        targetPosition = null;
        playerTargetRotation = null;
    }

    private bool Face(Quaternion facing, float share)
    {
        if (facing == Quaternion.Identity) return true;
        if (Turn.Angle(player.Rotation, facing) < TurnedWithinDegrees)
        {
            player.Rotation = facing;
            return true;
        }
        playerTargetRotation = Quaternion.Lerp(player.Rotation, facing, share);
        return false;
    }

    private Vector3 Approach(Vector3 target, Vector3 way, float seconds)
    {
        var from = player.Position;
        if (way.LengthSquared() < 1e-12f) return from;
        var to = from + Vector3.Normalize(way) * (moveSpeed * seconds);
        return Vector3.Dot(from - target, to - target) < 0 ? target : to;
    }
}
