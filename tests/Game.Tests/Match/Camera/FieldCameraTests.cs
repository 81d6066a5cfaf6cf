using EngineMessages;

namespace Game.Tests.Match.Camera;

public sealed class FieldCameraTests
{
    /// <summary>The frames in which the picture has come to a corner of the other side.</summary>
    private const int Glide = 90;

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 596)]
    [InlineData(0, 1000)]
    [InlineData(1, 0)]
    [InlineData(1, 1000)]
    public void The_ball_stays_in_the_picture_and_the_camera_above_the_seats(int mode, int distance)
    {
        using var match = new FieldMatch(mode, distance);
        var seats = new[] { "lower_near", "lower_left", "lower_right", "lower_far", "upper_near", "upper_left" }
            .SelectMany(static part => Assets.Load<Mesh>($"Assets/Models/stadium/{part}")!.Vertices).ToArray();
        for (var x = -54; x <= 54; x += 9)
        {
            for (var z = -36; z <= 36; z += 9)
            {
                match.Ball.Position = new(x, .11f, z);
                match.Follow(120);
                var seen = match.View.ToScreen(match.Ball.Position);
                Assert.True(seen is { X: > 0 and < 1280, Y: > 0 and < 720, Z: > 0 }, $"The ball at {x}, {z} is shown at {seen}.");
                var eye = match.View.Transform.Position;
                Assert.DoesNotContain(seats, seat => MathF.Abs(seat.X - eye.X) < 1 && MathF.Abs(seat.Z - eye.Z) < 1 && seat.Y > eye.Y - .5f);
            }
        }
    }

    [Fact]
    public void A_narrower_window_shows_the_same_width_of_pitch_and_so_the_goal_that_is_shot_at()
    {
        const int usualDistance = 596;
        using var match = new FieldMatch(mode: 0, usualDistance);
        foreach (var ball in (Vector3[])[new(33, 0, 0), new(42, 0, 17), new(42, 0, -17)])
        {
            match.Ball.Position = ball;
            match.Follow(120);
            var goal = match.View.ToScreen(new(55, 0, 0));
            Assert.True(goal is { X: > 0 and < 1280, Y: > 0 and < 720 }, $"From {ball} the middle of the goal is at {goal}.");
        }
        var meant = Across(2000, 900);
        Assert.Equal(meant, Across(1280, 720), .001f);
        Assert.Equal(meant, Across(1024, 768), .001f);
        Assert.True(Across(2560, 1080) < meant);

        // the share of half the picture by which the goal lies beside its middle
        float Across(int width, int height)
        {
            match.View.target = new RenderTexture(width, height);
            return match.View.ToScreen(new(55, 0, 0)).X / width * 2 - 1;
        }
    }

    [Fact]
    public void A_ball_at_the_far_touchline_leaves_the_middle_of_the_pitch_in_the_picture()
    {
        using var match = new FieldMatch(mode: 0, 596);
        match.Ball.Position = new(20, .11f, 32);
        match.Follow(120);
        var (ball, middle) = (match.View.ToScreen(match.Ball.Position), match.View.ToScreen(new(20, 0, 0)));
        Assert.True(ball.Y < 720 * .76f, $"The stands fill the picture down to {ball.Y}.");
        Assert.True(middle.Y > 100, $"The middle of the pitch is at {middle.Y}, below the picture or behind the keys.");
    }

    [Fact]
    public void It_glides_with_a_hard_shot_and_comes_to_rest()
    {
        using var match = new FieldMatch();
        match.Follow(60);
        var last = match.View.Transform.Position.X;
        for (var i = 0; i < 120; i++)
        {
            if (i < 80) match.Ball.Position += new Vector3(.5f, 0, 0);
            match.Follow();
            var step = match.View.Transform.Position.X - last;
            Assert.InRange(step, 0, .6f);
            if (i is > 10 and < 80) Assert.Equal(.5f, step, .02f);
            last += step;
        }
        Assert.Equal(match.Ball.Position.X, last, .01f);
    }

    [Theory]
    [InlineData(GameMode.Penalty, 44, 0, 23, 4, 0, 15)]
    [InlineData(GameMode.FreeKick, 25, 0, 11.36f, 6, 0, 30)]
    [InlineData(GameMode.FreeKick, 45, 0, 33, 6, 0, 30)]
    [InlineData(GameMode.Corner, 55, 36, 57.59f, 10, 54.62f, 30)]
    public void At_a_set_piece_it_stands_behind_the_ball(GameMode mode, float x, float z, float eyeX, float eyeY, float eyeZ, float fov)
    {
        using var match = new FieldMatch();
        match.Prepare(mode, new(x, 0, z));
        Assert.Equal(0, Vector3.Distance(new(eyeX, eyeY, eyeZ), match.View.Transform.Position), .02f);
        Assert.Equal((fov, mode), (match.View.fov, match.Camera.CurrentGameMode));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void The_boards_and_benches_of_the_near_side_are_seen_unless_the_camera_hangs_behind_them(int mode, bool seen)
    {
        using var match = new FieldMatch(mode);
        var benches = Layer.Mask(Layers.Barrier);
        match.Ball.Position = new(0, .11f, -30);
        match.Follow(Glide);
        match.Show();
        Assert.Equal(seen, (match.View.cull & benches) != 0);
        match.Prepare(GameMode.Corner, new(54.4f, .11f, 35.6f));
        match.Show();
        Assert.Equal(-1, match.View.cull);
        match.Prepare(GameMode.Corner, new(54.4f, .11f, -35.6f));
        match.Show();
        Assert.Equal(~benches, match.View.cull);
    }

    [Fact]
    public void It_stays_with_a_foul_while_the_ball_rolls_away()
    {
        using var match = new FieldMatch();
        match.Camera.HandleMessage(OpCode.SNotifyOverSideEvent, new BallOverSideEvent { SetpieceMode = (int)GameMode.FreeKick }, match);
        match.Ball.Position = new(30, .11f, 0);
        match.Follow(60);
        Assert.Equal(0, match.View.Transform.Position.X, .1f);
        match.Prepare(GameMode.FreeKick, new(30, 0, 0), team: 1);
        Assert.Equal(30, match.View.Transform.Position.X, .1f);
    }

    [Fact]
    public void It_returns_to_play_when_the_ball_was_played()
    {
        using var match = new FieldMatch();
        match.Prepare(GameMode.FreeKick, new(20, 0, 5), team: 1);
        Assert.Equal(CameraType.SideMiddle, match.Camera.cameraType);

        // prepared twice, as after a substitution
        match.Prepare(GameMode.FreeKick, new(20, 0, 5));
        match.Prepare(GameMode.FreeKick, new(20, 0, 5));
        match.Camera.HandleMessage(OpCode.SNotifyStartSetPieceEvent, null, match);
        match.Camera.HandleMessage(OpCode.ScSfxShoot, null, match);
        match.Camera.HandleMessage(OpCode.ScLastTouchPlayer, null, match);
        Assert.Equal(CameraType.Placement, match.Camera.cameraType);
        match.Camera.HandleMessage(OpCode.ScLastTouchPlayer, null, match);
        Assert.Equal((CameraType.SideMiddle, GameMode.Normal), (match.Camera.cameraType, match.Camera.CurrentGameMode));
        var entered = (InGameCameraModel.NORMAL, InGameCameraModel.FREE_KICK);
        Assert.Equal([entered, entered, (InGameCameraModel.PENALTY, InGameCameraModel.NORMAL)], match.Reported);
    }

    [Fact]
    public void A_view_that_is_chosen_while_the_own_throw_in_waits_has_the_ball_in_it()
    {
        using var match = new FieldMatch(mode: 0);
        match.Prepare(GameMode.ThrowIn, new(20, .11f, 36));
        EasySave.SetInt("camera_mode", 1);
        Win_Setting.OnCameraChanged.Invoke();
        match.Follow();
        var (seen, place) = (match.View.ToScreen(match.Ball.Position), match.View.Transform.Position);
        Assert.True(seen is { X: > 0 and < 1280, Y: > 0 and < 720, Z: > 0 }, $"{seen}");
        match.Camera.QuitPlacementCamera();
        Assert.Equal(place, match.View.Transform.Position);
    }

    [Fact]
    public void In_a_shoot_out_it_shows_where_the_ball_went()
    {
        using var match = new FieldMatch { CurrentMatchPhase = MatchPhase.Penalties };
        match.Prepare(GameMode.Penalty, new(44, 0, 0));
        var behind = match.View.Transform.Position;
        match.Camera.HandleMessage(OpCode.ScSfxGoalnet, null, match);
        match.Follow(60);
        Assert.Equal((behind, GameMode.Normal), (match.View.Transform.Position, match.Camera.CurrentGameMode));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 1)]
    [InlineData(1000, 0)]
    public void A_corner_from_the_far_side_is_seen_with_the_men_who_wait_for_it(int distance, int team)
    {
        using var match = new FieldMatch(0, distance);
        match.Ball.Position = new(54, .11f, 35);
        match.Prepare(GameMode.Corner, match.Ball.Position, team);
        match.Follow(Glide);
        match.Camera.HandleMessage(OpCode.ScSfxHighPass, null, match);
        match.Follow();
        Sees(match, match.Ball.Position, new(55, 0, -3.7f), new(44, 0, -9));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void It_glides_to_a_corner_of_the_other_side_but_jumps_there_behind_a_wipe(int mode)
    {
        var corner = new Vector3(54.4f, .11f, 35.6f);
        foreach (var covered in new[] { false, true })
        {
            using var match = new FieldMatch(mode);
            match.Ball.Position = new(56, .11f, -5);
            match.Follow(Glide);
            if (covered) ViewManager.Instance.OpenWindow(WindowID.Win_Splash);
            match.Prepare(GameMode.Corner, corner, team: 1);
            var farthest = 0f;
            for (var frame = 0; frame < Glide; frame++)
            {
                var before = match.View.Transform.Position;
                match.Follow();
                farthest = MathF.Max(farthest, Vector3.Distance(before, match.View.Transform.Position));
            }
            Sees(match, corner);
            Assert.InRange(farthest, covered ? 0 : .05f, covered ? .01f : .8f);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(596)]
    [InlineData(1000)]
    public void From_end_to_end_a_corner_is_seen_with_its_taker_and_the_goal_until_it_is_cleared(int distance)
    {
        const float hardKick = .4f;
        foreach (var (end, side, team) in from end in (int[])[1, -1] from side in (int[])[1, -1] from team in (int[])[0, 1] select (end, side, team))
        {
            using var match = new FieldMatch(1, distance);
            match.Prepare(GameMode.Corner, new(end * 54.7f, .11f, side * 35.7f), team);
            match.Follow(Glide);
            match.Camera.HandleMessage(OpCode.ScSfxHighPass, null, match);
            match.Follow();
            Sees(match, match.Ball.Position, new(end * 55.5f, 0, side * 36.5f), new(end * 46, 0, side * -6));
            // the near goal lies between the stick and the buttons on the screen
            if (end < 0)
                foreach (var post in new[] { 3.7f, -3.7f }) Assert.InRange(match.View.ToScreen(new(-55, 0, post)).X, 200, 945);
            foreach (var way in new Vector3[] { new(end * -.1f, 0, side * -hardKick), new(-end * hardKick, 0, 0) })
            {
                for (var frame = 0; frame < 90; frame++)
                {
                    var before = match.View.Transform.Position;
                    match.Ball.Position += way;
                    match.Follow();
                    Assert.InRange(Vector3.Distance(before, match.View.Transform.Position), 0, 2 * hardKick);
                    if (MathF.Abs(match.Ball.Position.X) > 44) Sees(match, match.Ball.Position, new(end * 55, 0, 3.7f), new(end * 55, 0, -3.7f));
                }
            }
        }
    }

    [Theory]
    [InlineData(-54, 33)]
    [InlineData(-50, -20)]
    [InlineData(-46, 25)]
    public void From_end_to_end_the_own_goal_is_seen_with_the_ball_beside_it(float x, float z)
    {
        using var match = new FieldMatch(mode: 1);
        match.Ball.Position = new(x, .11f, z);
        match.Follow(60);
        Sees(match, match.Ball.Position, new(-55, 0, 3.7f), new(-55, 0, -3.7f));
    }

    [Theory]
    [InlineData(0, 1, 0, .5f, 0)]
    [InlineData(0, 0, .3f, 0, -.5f)]
    [InlineData(1, 0, 1, .5f, 0)]
    [InlineData(1, 1, 0, 0, .5f)]
    [InlineData(0, 0, 0, 0, 0)]
    public void The_stick_is_read_as_the_picture_shows_the_pitch(int mode, float x, float y, float engineX, float engineY)
    {
        using var match = new FieldMatch(mode);
        match.Follow();
        Assert.Equal(0, Vector2.Distance(new(engineX, engineY), match.Stick(x, y)), 1e-4f);
    }

    [Fact]
    public void At_a_free_kick_the_idle_stick_aims_where_the_camera_looks_and_the_user_turns_it_within_limits()
    {
        using var match = new FieldMatch();
        match.Prepare(GameMode.FreeKick, new(25, 0, 0));
        Assert.Equal(0, Vector2.Distance(Vector2.UnitX, match.Stick(0, 0)), 1e-4f);
        for (var i = 0; i < 100; i++) match.Camera.OnPlacementCameraRotate(500);
        var aim = match.Stick(0, 0);
        Assert.Equal((1, MathF.Cos(MathF.PI / 6)), (aim.Length(), aim.X), new Near());
        match.Camera.AdjustCameraHeight(-9);
        Assert.Equal(6 * (13.636f + 6 - 3) / (13.636f + 6), match.View.Transform.Position.Y, .01f);
    }

    [Theory]
    [InlineData(35)]
    [InlineData(-35)]
    public void At_a_corner_the_user_turns_it_as_far_as_the_stand_behind_the_goal(int side)
    {
        foreach (var way in new[] { 500, -500 })
        {
            using var match = new FieldMatch();
            match.Prepare(GameMode.Corner, new(54, 0, side));
            for (var i = 0; i < 100; i++) match.Camera.OnPlacementCameraRotate(way);
            Assert.InRange(match.View.Transform.Position.X, 40, 62);
        }
    }

    private static void Sees(FieldMatch match, params Vector3[] places)
    {
        foreach (var place in places)
            Assert.True(match.View.ToScreen(place) is { X: > 0 and < 1280, Y: > 0 and < 720, Z: > 0 }, $"{place} is out of the picture.");
    }

    private sealed class Near : IEqualityComparer<(float, float)>
    {
        public bool Equals((float, float) a, (float, float) b) => MathF.Abs(a.Item1 - b.Item1) < 1e-3f && MathF.Abs(a.Item2 - b.Item2) < 1e-3f;
        public int GetHashCode((float, float) value) => 0;
    }
}
