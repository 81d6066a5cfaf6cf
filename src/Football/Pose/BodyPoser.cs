using System.Numerics;

namespace Football;

/// <summary>Turns what the simulation knows of each man into 16 bone rotations and a root position.</summary>
public sealed class BodyPoser
{
    public const int BoneCount = 16;

    private const float FastestBall = 60;

    /// <summary>Two men side by side are at least this far apart.</summary>
    private const float Shoulders = 0.6f;

    /// <summary>Nobody stands nearer than this to a man on the ground.</summary>
    private const float Clear = 0.65f;

    private readonly Figure[] men;
    private readonly Company[] company;
    private Vector3? lastBall;

    public BodyPoser(int count)
    {
        men = [.. Enumerable.Range(0, count).Select(i => new Figure(i))];
        company = new Company[count];
    }

    /// <summary>
    /// One step of 0.01 s. Rotations are those of the frame table: each bone's turn against its parent in engine axes.
    /// </summary>
    public void Step(ReadOnlySpan<BodyState> bodies, Vector3 ball, Span<Vector3> positions, Span<Quaternion> rotations)
    {
        var way = (ball - (lastBall ?? ball)) / Settling.Step;
        if (Calc.Length(way) > FastestBall) way = Vector3.Zero;
        lastBall = ball;
        MakeRoom(bodies);
        for (var i = 0; i < men.Length; i++)
            if (men[i].Lying is var (feet, head)) StepRound(feet, head);
        for (var i = 0; i < men.Length; i++)
            positions[i] = men[i].Step(bodies[i], ball, way, company[i], rotations.Slice(i * BoneCount, BoneCount));
    }

    /// <summary>Who goes for the same ball as another man is shown beside him, not in him.</summary>
    private void MakeRoom(ReadOnlySpan<BodyState> bodies)
    {
        Array.Clear(company);
        for (var i = 1; i < men.Length; i++)
        {
            for (var j = 0; j < i; j++)
            {
                var way = men[i].Place - men[j].Place;
                if (Math.Abs(way.X) > Jostle.Near || Math.Abs(way.Y) > Jostle.Near) continue;
                if (AreRivals(bodies[i], bodies[j]) && men[i].Lying is null && men[j].Lying is null)
                {
                    company[i].Meet(-way);
                    company[j].Meet(way);
                }
                var distance = Calc.Length(way);
                if (distance is > Shoulders or < 0.01f) continue;
                var push = way * ((Shoulders / distance - 1) / 2);
                company[i].Room += push;
                company[j].Room -= push;
            }
        }
    }

    private static bool AreRivals(in BodyState a, in BodyState b) => a.Team != b.Team && !a.Official && !b.Official;

    private void StepRound(Vector2 feet, Vector2 head)
    {
        for (var i = 0; i < men.Length; i++)
        {
            var distance = Calc.DistanceToStretch(men[i].Place, feet, head, out var along);
            if (distance < Clear && men[i].Lying is null) company[i].Room += Calc.Unit(men[i].Place - Calc.Mix(feet, head, along)) * (Clear - distance);
        }
    }

    /// <summary>Where to show a ball that this man holds in his hands.</summary>
    public Vector3 Hands(int man) => men[man].Hands;
}
