/*
 * Moves the net by relaxing cords between knots and copies the result into the mesh. Awake calls
 * Tie once the sides have filled the knot list; it joins the four sides, which keep separate knots
 * along shared edges. Simulate then shifts those same knots step by step.
 */
namespace HV;

public partial class GoalNet
{
    private static readonly Vector3 Lift = new(0, .2f, 0);

    private readonly List<MeshVertex> meshVertices = [];
    private readonly List<WireConstraint> constraints = [];
    private readonly List<int> pins = [];

    /// <summary>One step of a net that no engine moves. The ball is given in the space of the net; its speed doesn't count.</summary>
    public void Simulate(Vector3 ball, Vector3 ballVelocity, float time, bool ballTouchesNet, bool ballIsInGoal)
    {
        foreach (var knot in meshVertices)
        {
            // Makes the speed term in Integrate zero, so a knot carries no momentum and only its
            // acceleration shifts it.
            knot.previous = knot.position;
            knot.Integrate(time * time);
        }
        if (ballTouchesNet) PullTowards(ball, ballIsInGoal);
        foreach (var cord in constraints) cord.SatisfyConstraints();
        foreach (var knot in meshVertices) knot.position.Y = MathF.Max(0, knot.position.Y);
        // Comes after the pull, the cords and the floor, since each of them can move a pinned knot
        // off its place.
        foreach (var pin in pins) meshVertices[pin].position = meshVertices[pin].original;
        for (var i = 0; i < meshVertices.Count; i++) mesh.Vertices[i] = meshVertices[i].position;
        mesh.Changed();
    }

    /// <summary>The nearest knot goes to the ball itself, the others less and less of the way.</summary>
    private void PullTowards(Vector3 ball, bool isInGoal)
    {
        const float tiny = .0001f;
        var nearest = meshVertices.Min(knot => Vector3.Distance(knot.position, ball));
        foreach (var knot in meshVertices)
        {
            var outside = Beyond(knot.side, ball);
            // From inside, only sides the ball has reached give way: at x = 3.75 and a width of
            // 7.3, right gives .1 and moves, left gives -7.4 and stays.
            if (isInGoal ? outside < 0 : outside > 0) continue;
            var weight = MathF.Pow(Math.Clamp((nearest + tiny) / (Vector3.Distance(knot.position, ball) + tiny), 0, 1), 1.5f);
            // A knot twice as far as the nearest has weight .35 and goes about 28% of the way.
            knot.position = Vector3.Lerp(knot.position, ball, .5f - .5f * MathF.Cos(MathF.PI * weight));
        }
    }

    /// <summary>Metres by which the ball lies outside a side at rest.</summary>
    private float Beyond(WireSide.Side side, Vector3 ball) => side switch
    {
        WireSide.Side.Top => ball.Y - size.Y,
        WireSide.Side.Left => -size.X / 2 - ball.X,
        WireSide.Side.Right => ball.X - size.X / 2,
        _ => ball.Z - size.Z,
    };

    private void Tie(WireSide[] sides)
    {
        // Acceleration is kept between steps, so one call lifts for good.
        foreach (var knot in meshVertices) knot.AddForce(Lift);
        foreach (var side in sides) side.BuildConstraints(meshVertices, constraints, pins);
        var (top, left, right, back) = (sides[0], sides[1], sides[2], sides[3]);
        for (var u = 0; u <= top.col; u++) Sew(top.Index(u, 0), back.Index(u, 0));
        for (var i = 0; i <= top.row; i++)
        {
            // Top's row 0 lies at the back, but a side's column 0 at the goal line, hence the
            // reversed count.
            Sew(top.Index(0, i), left.Index(left.col - i, 0));
            Sew(top.Index(top.col, i), right.Index(right.col - i, 0));
        }
        for (var i = 0; i <= back.row; i++)
        {
            Sew(back.Index(0, i), left.Index(left.col, i));
            Sew(back.Index(back.col, i), right.Index(right.col, i));
        }

        // With length 0, both knots meet halfway.
        void Sew(int one, int other) => constraints.Add(new(meshVertices[one], meshVertices[other], 0));
    }
}
