using System.Numerics;
using Schema;

namespace Football.Tests;

public class PoseTests
{
    private const float Height = 1.8f;
    private const int Body = 1, Middle = 2, Neck = 3, LeftHand = 6, RightHand = 9, LeftThigh = 10, LeftAnkle = 12, RightAnkle = 15;

    private static readonly Vector3 Nose = new(0, 0.2f, 0.1f), Tip = new(0, -0.095f, 0.165f), Heel = new(0, -0.095f, -0.05f);

    [Fact]
    public void A_man_running_to_positive_x_faces_it_with_his_left_hand_on_the_proper_side()
    {
        var figure = Play(100, t => Run(t, 5, 0)).Last();
        Assert.True(figure.Point(Neck, Nose).X > figure.Joints[Neck].X + 0.05f);
        Assert.True(figure.Point(Body, Vector3.UnitZ).X > figure.Joints[Body].X + 0.9f);
        // The scene is left-handed: seen from above, +z lies to the left of +x.
        Assert.True(figure.Joints[LeftHand].Z > figure.Joints[RightHand].Z + 0.2f);
    }

    [Theory]
    [InlineData(1.4f, 0)]
    [InlineData(3, 0)]
    [InlineData(5.5f, 0)]
    [InlineData(9, 0)]
    [InlineData(2.5f, 180)]
    [InlineData(2, 90)]
    [InlineData(5, 50)]
    public void Planted_feet_stay_where_they_are(float speed, float side)
    {
        var stances = 0;
        foreach (var point in (Vector3[])[Tip, Heel])
        {
            Vector3? stood = null;
            var worst = 0f;
            foreach (var figure in Play(600, t => Run(t, speed, side) with { Square = true }).Skip(200))
            {
                var now = figure.Point(LeftAnkle, point);
                if (now.Y > 0.002f) stood = null;
                else if (stood is { } first) worst = Math.Max(worst, Vector3.Distance(now, first));
                else (stood, stances) = (now, stances + 1);
            }
            Assert.InRange(worst, 0, 0.01f);
        }
        Assert.InRange(stances, 3, 60);
    }

    [Theory]
    [InlineData(1.4f, 28)]
    [InlineData(5.5f, 58)]
    public void The_leg_that_carries_him_is_no_more_bent_than_a_footballers(float speed, float most)
    {
        float bend = 0, count = 0;
        foreach (var figure in Play(600, t => Run(t, speed, 0)).Skip(200))
        {
            var (hip, knee, ankle) = (figure.Joints[LeftThigh], figure.Joints[LeftThigh + 1], figure.Joints[LeftAnkle]);
            if (figure.Point(LeftAnkle, Tip).Y > 0.002f || MathF.Abs(hip.X - ankle.X) > 0.05f) continue;
            bend += 180 - MathF.Acos(Vector3.Dot(Vector3.Normalize(hip - knee), Vector3.Normalize(ankle - knee))) * 180 / MathF.PI;
            count++;
        }
        Assert.InRange(bend / count, 5, most);
    }

    [Theory]
    [InlineData(15, 90, 2, false, 60, 90)]
    [InlineData(15, 180, 4, false, 150, 180)]
    [InlineData(15, 180, 1.5f, false, 0, 20)]
    [InlineData(2, 90, 2, false, 0, 25)]
    [InlineData(15, 90, 2, true, 0, 25)]
    public void Away_from_the_ball_a_man_turns_to_his_way_unless_he_walks_back_or_keeps_goal(
        float ball, float side, float speed, bool square, float least, float most)
    {
        var figure = Play(300, t => Run(t, speed, side) with { Square = square }, s => new(s.Position + new Vector2(ball, 0), 0.11f)).Last();
        var chest = figure.Point(Middle, Vector3.UnitZ) - figure.Joints[Middle];
        Assert.InRange(MathF.Abs(MathF.Atan2(chest.Z, chest.X)) * 180 / MathF.PI, least, most);
    }

    [Theory]
    [InlineData(0, 0.1f, 0.2f)]
    [InlineData(6, 0, 0.08f)]
    public void A_keeper_in_danger_is_low_on_his_line_but_runs_upright(float speed, float least, float most) =>
        Assert.InRange(Play(300, t => Run(t, speed, 0) with { Square = true, Guard = 1 }).Skip(200).Average(f => -f.Joints[0].Y), least, most);

    [Fact]
    public void A_runner_whose_kick_is_put_off_runs_on_with_both_legs()
    {
        var figures = Play(250, t => t < 100 ? Run(t, 5, 0)
            : Run(t, 5, 0) with { Action = BodyAction.InsidePass, ActionStep = t - 100, ContactStep = t < 110 ? 16 : t - 100 + 26 },
                RollingBall).Skip(140).ToList();
        foreach (var ankle in (int[])[LeftAnkle, RightAnkle])
            Assert.Contains(figures.Zip(figures.Skip(1)), f => Vector3.Distance(f.First.Point(ankle, Tip), f.Second.Point(ankle, Tip)) < 0.002f);
    }

    [Fact]
    public void A_kick_starts_at_once_and_swings_evenly_though_its_contact_is_foreseen_in_fits()
    {
        var ball = new Vector3(0.7f, -0.3f, 0.11f);
        var ankles = Play(130, t => new BodyState
        {
            Height = Height,
            Action = t < 100 ? BodyAction.None : BodyAction.InsidePass,
            ActionStep = t - 100,
            ContactStep = t % 2 == 0 ? 18 : 21,
        }, _ => ball).Skip(99).Take(18).Select(f => f.Joints[RightAnkle]).ToList();
        Assert.True(Vector3.Distance(ankles[0], ankles[7]) > 0.05f);
        for (var i = 2; i < ankles.Count; i++) Assert.InRange((ankles[i] - 2 * ankles[i - 1] + ankles[i - 2]).Length(), 0, 0.09f);
    }

    [Fact]
    public void A_man_jumps_for_a_ball_that_is_over_him_before_it_is_low_enough()
    {
        var (step, meeting) = (0, new Vector3(0, 0, Height + 0.5f));
        Vector3 Ball(float t) => meeting + new Vector3(-4 * t, 0, -7 * t - 4.9f * t * t);
        var figure = Play(71, _ => new BodyState { Height = Height }, _ => Ball((step++ - 70) * 0.01f)).Last();
        Assert.InRange(Vector3.Distance(figure.Joints[Neck], new Vector3(meeting.X, meeting.Z, meeting.Y)), 0, 0.45f);
    }

    [Fact]
    public void Nobody_stands_in_the_legs_of_a_fallen_man()
    {
        var (fallen, standing) = Pair(t => new BodyState { Height = Height, Action = BodyAction.FallForward, ActionStep = t, ContactStep = 1 },
            new BodyState { Height = Height, Position = new(-0.65f, 0.15f) });
        foreach (var ankle in (int[])[LeftAnkle, RightAnkle])
            Assert.True(Vector3.Distance(fallen.Joints[ankle] with { Y = 0 }, standing.Joints[0] with { Y = 0 }) > 0.35f);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Only_an_opponent_is_held_off(int team, bool held)
    {
        var (man, _) = Pair(_ => new BodyState { Height = Height }, new BodyState { Height = Height, Position = new(0, 0.8f), Team = team });
        Assert.Equal(held, man.Joints[LeftHand].Z > 0.5f);
    }

    [Theory]
    [InlineData(BodyAction.None)]
    [InlineData(BodyAction.FallForward)]
    public void A_man_put_elsewhere_stands_there_at_once(BodyAction before)
    {
        var there = new Vector2(30, -20);
        var figure = Play(101, t => t < 100 ? Run(t, 6, 0) with { Action = before, ActionStep = t, ContactStep = 1 }
            : new BodyState { Height = Height, Position = there, Teleported = true }).Last();
        Assert.InRange(figure.Joints[Neck].Y, 1.4f, 1.6f);
        foreach (var ankle in (int[])[LeftAnkle, RightAnkle])
            Assert.InRange(Vector3.Distance(figure.Joints[ankle], new Vector3(there.X, 0, there.Y)), 0, 0.2f);
    }

    [Theory]
    [MemberData(nameof(Actions))]
    public void No_action_breaks_a_body(BodyAction action)
    {
        foreach (var (speed, left, contact) in new[] { (0f, false, 20), (5f, true, 20), (3f, false, 1) })
        {
            var last = new Vector3[BodyPoser.BoneCount];
            foreach (var figure in Play(400, t => Act(t, action, speed, left, contact), RollingBall))
            {
                Assert.All(figure.Frame, q => Assert.Equal(1, q.Length(), 0.001f));
                Assert.All(figure.Joints.Skip(1), j => Assert.True(j.Y > -0.01f, "a bone is in the ground"));
                foreach (var thigh in (int[])[10, 13]) Assert.True(figure.Bend(thigh) < 0.05f, "a knee bends forwards");
                foreach (var shoulder in (int[])[4, 7]) Assert.True(figure.Bend(shoulder) > -0.05f, "an elbow bends backwards");
                if (last[0] != default) Assert.All(figure.Joints.Zip(last), j => Assert.InRange(Vector3.Distance(j.First, j.Second), 0, 0.45f));
                figure.Joints.CopyTo(last, 0);
            }
        }
    }

    public static TheoryData<BodyAction> Actions => [.. Enum.GetValues<BodyAction>()];

    [Theory]
    [InlineData(BodyAction.Drive, 0, 0.5f, -0.1f, 0.11f, RightAnkle, 0.2f)]
    [InlineData(BodyAction.InsidePass, 0, 0.45f, -0.05f, 0.11f, RightAnkle, 0.2f)]
    [InlineData(BodyAction.Header, 0, 0.3f, 0, 1.7f, Neck, 0.38f)]
    [InlineData(BodyAction.JumpHeader, 0, 0.3f, 0, 2.1f, Neck, 0.38f)]
    [InlineData(BodyAction.KeeperCatch, 0, 0.4f, 0.1f, 1.1f, LeftHand, 0.25f)]
    [InlineData(BodyAction.KeeperLow, -3, 0.3f, -2.2f, 0.2f, RightHand, 0.25f)]
    [InlineData(BodyAction.KeeperHigh, -3, 0.3f, -2.2f, 2, LeftHand, 0.25f)]
    public void Foot_head_or_hands_are_at_the_ball_at_the_contact(BodyAction action, float aside, float x, float y, float z, int bone, float near)
    {
        // He faces +x; a dive takes him to his right.
        const int contact = 30;
        var ball = new Vector3(x, y, z);
        var figure = Play(100 + contact + 1, t => new BodyState
        {
            Height = Height,
            Velocity = new Vector2(0, t < 100 ? 0 : aside),
            Position = new Vector2(0, Math.Max(t - 100, 0) * 0.01f * aside),
            Action = t < 100 ? BodyAction.None : action,
            ActionStep = Math.Max(t - 100, 0),
            ContactStep = contact,
            ActionLength = 110,
            Contact = ball,
        }, _ => ball).Last();
        Assert.InRange(Vector3.Distance(figure.Joints[bone], new Vector3(ball.X, ball.Z, ball.Y)), 0, near);
    }

    [Fact]
    public void Posing_allocates_nothing()
    {
        var poser = new BodyPoser(25);
        var (bodies, positions, turns) = (new BodyState[25], new Vector3[25], new Quaternion[25 * BodyPoser.BoneCount]);
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var step = 0; step < 300; step++)
            {
                for (var i = 0; i < 25; i++) bodies[i] = Act(step, (BodyAction)(i + 1), i % 8, false, 20);
                poser.Step(bodies, default, positions, turns);
            }
        }));
    }

    private static BodyState Act(int step, BodyAction action, float speed, bool left, int contact)
    {
        var state = Run(step, speed, 0) with { Left = left };
        if (step is < 100 or > 220) return state;
        return state with { Action = action, ActionStep = step - 100, ContactStep = contact, ActionLength = 120, Contact = new Vector3(state.Position, 1) };
    }

    [Fact]
    public void Hands_on_hips_lie_on_them_not_in_them()
    {
        const float palm = .08f, hip = .16f, hand = .05f;
        var figure = Play(200, static t => Run(t, 0, 0) with { Action = BodyAction.HandsOnHips, ActionStep = t }).Last();
        foreach (var (wrist, side) in ((int, int)[])[(LeftHand, -1), (RightHand, 1)])
        {
            var place = Vector3.Transform(figure.Point(wrist, new(side * palm, 0, 0)) - figure.Joints[Body], Quaternion.Inverse(figure.Turns[Body]));
            Assert.InRange(place.X * side, hip * Height / Rig.Height, (hip + hand) * Height / Rig.Height);
            Assert.InRange(place.Y, -.05f, .1f);
        }
    }

    /// <summary>Two men after a second, with the ball near them.</summary>
    private static (PoseFigure, PoseFigure) Pair(Func<int, BodyState> first, BodyState second)
    {
        var (poser, positions, turns) = (new BodyPoser(2), new Vector3[2], new Quaternion[2 * BodyPoser.BoneCount]);
        for (var step = 0; step < 100; step++) poser.Step([first(step), second], new Vector3(2, 0, 0.11f), positions, turns);
        return (new(positions[0], turns[..BodyPoser.BoneCount], Height), new(positions[1], turns[BodyPoser.BoneCount..], Height));
    }

    private static Vector3 RollingBall(BodyState state) => new(state.Position + new Vector2(0.5f, 0), 0.11f);

    private static BodyState Run(int step, float speed, float side)
    {
        var way = new Vector2(MathF.Cos(side * MathF.PI / 180), MathF.Sin(side * MathF.PI / 180));
        return new BodyState { Height = Height, Velocity = way * speed, Position = way * (speed * step * 0.01f) };
    }

    private static IEnumerable<PoseFigure> Play(int steps, Func<int, BodyState> state, Func<BodyState, Vector3>? ball = null)
    {
        var poser = new BodyPoser(1);
        var position = new Vector3[1];
        var turns = new Quaternion[BodyPoser.BoneCount];
        for (var step = 0; step < steps; step++)
        {
            var now = state(step);
            poser.Step([now], ball?.Invoke(now) ?? new Vector3(now.Position + new Vector2(10, 0), 0.11f), position, turns);
            yield return new PoseFigure(position[0], turns, Height);
        }
    }
}
