using System.Numerics;

namespace Football;

/// <summary>The cloth of one goal, in its own axes: x across the mouth, y into the goal, z up.</summary>
internal sealed class Net
{
    private const float Step = 0.01f, Gravity = 9.81f, Kept = 0.975f, Tension = 0.97f;
    private const float BallRadius = 0.13f, Dent = 0.75f, Blow = 1.2f, Shove = 0.65f, Still = 0.001f;
    private const int Relaxations = 4, StepsToRest = 500;

    private readonly Vector3[] places = [.. NetMesh.Places];
    private readonly Vector3[] before = [.. NetMesh.Places];
    private readonly float[] free = [.. NetMesh.Pinned.Select(p => p ? 0f : 1f)];
    private readonly (int A, int B, float Length)[] cords = [.. NetMesh.Cords];
    private Vector3 lastBall;
    private int stepsLeft;

    /// <summary>Hangs the net, so that it is still when the match begins.</summary>
    public Net()
    {
        for (var i = 0; i < 2 * StepsToRest; i++) Swing();
    }

    public ReadOnlySpan<Vector3> Places => places;

    public bool Moves => stepsLeft > 0;

    /// <summary>Lost is the speed that the ball gave up in this step. Returns whether ball and net touch.</summary>
    public bool Advance(Vector3 ball, Vector3 lost)
    {
        var touched = Meets(ball, Calc.Length(lost) * Step, out var outwards);
        var hit = touched && Turns.Dot(lost, outwards) > 1;
        if (hit) Hit(ball, lost);
        if (hit || (touched && Calc.Length(ball - lastBall) > Still)) stepsLeft = StepsToRest;
        lastBall = ball;
        if (!Moves) return touched;
        stepsLeft--;
        if (touched) Press(ball, outwards);
        Swing();
        return touched;
    }

    /// <summary>Whether the ball is at one of the walls, and the way from the ball's side through it.</summary>
    private static bool Meets(Vector3 ball, float reach, out Vector3 outwards)
    {
        outwards = default;
        reach += BallRadius;
        var nearest = reach;
        foreach (var side in NetSide.All)
        {
            var across = side.Along * side.Columns;
            var down = side.Down * side.Rows;
            var way = ball - side.Corner;
            var (u, v) = (Turns.Dot(way, across) / Turns.Dot(across, across), Turns.Dot(way, down) / Turns.Dot(down, down));
            if (u is < 0 or > 1 || v is < 0 or > 1) continue;
            var normal = Turns.Cross(across, down);
            normal /= Calc.Length(normal);
            var distance = Turns.Dot(way, normal);
            if (Math.Abs(distance) >= nearest) continue;
            nearest = Math.Abs(distance);
            outwards = distance > 0 ? -normal : normal;
        }
        return nearest < reach;
    }

    /// <summary>The knots around the ball take over a part of the speed that it lost.</summary>
    private void Hit(Vector3 ball, Vector3 lost)
    {
        for (var i = 0; i < places.Length; i++)
            before[i] -= lost * (Shove * Step * free[i] * Weight(places[i] - ball, Blow));
    }

    /// <summary>Keeps the net out of the ball.</summary>
    private void Press(Vector3 ball, Vector3 outwards)
    {
        for (var i = 0; i < places.Length; i++)
        {
            var way = places[i] - ball;
            var weight = free[i] * Weight(way, Dent);
            var depth = BallRadius - Turns.Dot(way, outwards);
            if (weight <= 0 || depth <= 0) continue;
            var aside = outwards * (depth * weight * 0.3f);
            places[i] += aside;
            before[i] += aside;
        }
    }

    private static float Weight(Vector3 way, float radius)
    {
        var near = 1 - Turns.Dot(way, way) / (radius * radius);
        return near > 0 ? near * near : 0;
    }

    private void Swing()
    {
        for (var i = 0; i < places.Length; i++)
        {
            var way = (places[i] - before[i]) * Kept;
            way.Z -= Gravity * Step * Step;
            before[i] = places[i];
            places[i] += way * free[i];
        }
        for (var i = 0; i < Relaxations; i++) Relax();
        for (var i = 0; i < places.Length; i++) places[i].Z = Math.Max(places[i].Z, 0);
    }

    /// <summary>Cords are a little short, which keeps the net taut, and give way when pushed together.</summary>
    private void Relax()
    {
        foreach (var (a, b, length) in cords)
        {
            var weights = free[a] + free[b];
            var way = places[b] - places[a];
            var now = Calc.Length(way);
            if (weights == 0 || now <= length * Tension) continue;
            var pull = way * ((1 - length * Tension / now) / weights);
            places[a] += pull * free[a];
            places[b] -= pull * free[b];
        }
    }
}
