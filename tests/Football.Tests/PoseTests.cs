using System.Numerics;
using Football;

public class PoseTests
{
    private const float Height = 1.8f;
    private const int Body = 1, Neck = 3, LeftHand = 6, RightHand = 9, LeftAnkle = 12;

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
            foreach (var figure in Play(600, t => Run(t, speed, side)).Skip(200))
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

    private static BodyState Run(int step, float speed, float side)
    {
        var way = new Vector2(MathF.Cos(side * MathF.PI / 180), MathF.Sin(side * MathF.PI / 180));
        return new BodyState { Height = Height, Velocity = way * speed, Position = way * (speed * step * 0.01f) };
    }

    private static IEnumerable<PoseFigure> Play(int steps, Func<int, BodyState> state)
    {
        var poser = new BodyPoser(1);
        var position = new Vector3[1];
        var turns = new Quaternion[BodyPoser.BoneCount];
        for (var step = 0; step < steps; step++)
        {
            var now = state(step);
            poser.Step([now], new Vector3(now.Position + new Vector2(10, 0), 0.11f), position, turns);
            yield return new PoseFigure(position[0], turns, Height);
        }
    }
}
