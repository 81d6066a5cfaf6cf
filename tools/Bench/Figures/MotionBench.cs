using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using EngineMessages;
using Football;
using Google.FlatBuffers;

namespace Bench.Figures;

using Match = Football.Match;

/// <summary>
/// Measures how men move in whole matches: feet that slide, jerks, knees, and how far foot, head and hands are from a ball they play:
/// motion [MATCHES].
/// </summary>
public sealed class MotionBench : IBenchmark
{
    private const int LeftAnkle = 12, RightAnkle = 15;

    private readonly Spread slide = new("slide of a standing foot", "m/s"), jerk = new("jump of a joint against its way", "m a step"),
        nearness = new("men who stand in each other, missing to 0.5", "m"),
        far = new("ball ahead of the man who kicks it", "m"),
        turned = new("way of a kicked ball from where the chest points", "degrees"),
        carried = new("ball ahead of the man who carries it", "m"),
        foot = new("foot from the ball it kicks", "m"), head = new("head from the ball it plays", "m"), hands = new("hands from the ball they save", "m");
    private readonly Spread crouch = new("hips below upright, away from the ball", "m"), straddle = new("feet apart sideways, away from the ball", "m");
    private readonly Joints[,] men = new Joints[3, 22];
    private readonly int[] known = new int[22];

    public string Name => "motion";

    public void Run(string[] args)
    {
        for (var i = 0; i < men.Length; i++) men[i / 22, i % 22] = new();
        var count = args is [var text, ..] ? int.Parse(text) : 2;
        var cost = Enumerable.Range(1, count).Min(seed => Play((ulong)seed));
        Console.WriteLine($"a frame costs {cost:F1} us with ball, nets and officials, on a quiet machine");
        foreach (var spread in (Spread[])[slide, jerk, crouch, straddle, nearness, turned, carried, far, foot, head, hands]) spread.Print();
    }

    private double Play(ulong seed)
    {
        const int stretch = 500;
        var (match, maker, ticks, least) = (Film.New(seed), new FrameMaker(), 0L, double.MaxValue);
        Array.Clear(known);
        while (!match.Periods.Over && match.Now < 40000)
        {
            var saver = match.Saves.Keeper;
            Film.Advance(match);
            var from = Stopwatch.GetTimestamp();
            var payload = maker.Make(match);
            ticks += Stopwatch.GetTimestamp() - from;
            Read(match, FrameDetail.GetRootAsFrameDetail(new ByteBuffer(payload.ToArray())));
            Judge(match, seed, saver);
            if (match.Now % stretch != 0) continue;
            least = Math.Min(least, ticks * 1e6 / Stopwatch.Frequency / stretch);
            ticks = 0;
        }
        return least;
    }

    private void Read(Match match, FrameDetail frame)
    {
        var places = MemoryMarshal.Cast<float, Vector3>(frame.GetPlayerPosBytes());
        var turns = MemoryMarshal.Cast<float, Quaternion>(frame.GetPlayerRotationBytes());
        var at = 0;
        foreach (var man in match.Men)
        {
            known[man.Index] = man.Off || man.Teleported ? 0 : known[man.Index] + 1;
            if (man.Off) continue;
            men[match.Now % 3, man.Index].Set(places[at], turns.Slice(at * BodyPoser.BoneCount, BodyPoser.BoneCount), man.Profile.Height);
            at++;
        }
    }

    private void Judge(Match match, ulong seed, Man? saver)
    {
        foreach (var man in match.Men)
        {
            if (known[man.Index] < 3) continue;
            var (now, last, before) = (men[match.Now % 3, man.Index], men[(match.Now + 2) % 3, man.Index], men[(match.Now + 1) % 3, man.Index]);
            string Where() => $"(seed {seed}, step {match.Now}, man {man.Index}, {man.Action} {man.ActionStep}, {man.Velocity.Length():F1} m/s)";
            if (now.Places[1].Z > 0.6f)
            {
                foreach (var ankle in (int[])[LeftAnkle, RightAnkle])
                    if (Slide(now, last, ankle) is >= 0 and var speed) slide.Add(speed, Where);
            }
            foreach (var other in match.Men.AsSpan(0, man.Index))
                if (known[other.Index] >= 3 && Between(now, men[match.Now % 3, other.Index]) is < 0.5f and var gap) nearness.Add(0.5f - gap, Where);
            if (man is { Action: BodyAction.None, IsKeeper: false } && Vector2.Distance(man.Position, match.Ball.Ground) is > 7 and < 25) Bearing(now, Where);
            if (match.Owner == man) carried.Add(Vector2.Dot(match.Ball.Ground - man.Position, man.Front), Where);
            var most = 0f;
            for (var bone = 1; bone < BodyPoser.BoneCount; bone++)
                most = MathF.Max(most, (now.Places[bone] - 2 * last.Places[bone] + before.Places[bone]).Length());
            jerk.Add(most, Where);
            if (match.Flight.Since == match.Now && match.Flight.Kicker == man) Contact(match, man, now, Where);
            if (saver == man && match.Saves.Keeper is null && man.LastTouch == match.Now) hands.Add(Hands(now, match.Ball.Position), Where);
        }
    }

    private void Bearing(Joints body, Func<string> where)
    {
        var right = Calc.Unit(Calc.Flat(body.Places[Skeleton.RightThigh] - body.Places[Skeleton.LeftThigh]));
        crouch.Add(-body.Places[0].Z, where);
        straddle.Add(MathF.Abs(Vector2.Dot(right, Calc.Flat(body.Places[RightAnkle] - body.Places[LeftAnkle]))), where);
    }

    private void Contact(Match match, Man man, Joints body, Func<string> where)
    {
        var ball = match.Ball.Position;
        if (match.Flight.Kind == KickKind.Throw) return;
        var right = Calc.Flat(body.Places[Skeleton.RightShoulder] - body.Places[Skeleton.LeftShoulder]);
        turned.Add(MathF.Abs(Maths.WrapAngle(Calc.Angle(match.Ball.GroundVelocity) - Calc.Angle(Calc.Left(right)))) * 180 / Maths.Pi, where);
        far.Add(Vector2.Dot(match.Ball.Ground - man.Position, man.Front), where);
        if (match.Flight.Headed) head.Add(Vector3.Distance(body.Point(Skeleton.Neck, new(0, 0.1f, 0.2f)), ball), where);
        else foot.Add(MathF.Min(Instep(body, LeftAnkle, ball), Instep(body, RightAnkle, ball)), where);
    }

    private static float Between(Joints a, Joints b)
    {
        var (pelvis, other) = (a.Places[1], b.Places[1]);
        return MathF.Max(new Vector2(pelvis.X - other.X, pelvis.Y - other.Y).Length(), MathF.Abs(pelvis.Z - other.Z));
    }

    private static float Instep(Joints body, int ankle, Vector3 ball) => Vector3.Distance(body.Point(ankle, new(0, 0.06f, -0.04f)), ball);

    private static float Hands(Joints body, Vector3 ball) =>
        MathF.Min(Vector3.Distance(body.Point(6, new(-0.09f, 0, 0)), ball), Vector3.Distance(body.Point(9, new(0.09f, 0, 0)), ball));

    /// <summary>How fast the lowest point of a sole moves while it is on the ground; negative in the air.</summary>
    private static float Slide(Joints now, Joints last, int ankle)
    {
        const float ground = 0.006f;
        var least = -1f;
        foreach (var (a, b) in ((Vector3, Vector3)[])[(now.Toe(ankle), last.Toe(ankle)), (now.Heel(ankle), last.Heel(ankle))])
        {
            if (a.Z > ground || b.Z > ground) continue;
            var speed = new Vector2(a.X - b.X, a.Y - b.Y).Length() * 100;
            least = least < 0 ? speed : MathF.Min(least, speed);
        }
        return least;
    }
}
