namespace Platform.Tests.Effects;

public sealed class EffectTests : IDisposable
{
    private readonly Drawn drawn = new();
    private readonly TestHost host;

    public EffectTests()
    {
        host = new TestHost(new NullHost(), drawn);
        new SceneObject("camera").Add<Camera>().Transform.Position = new(0, 0, -10);
    }

    public void Dispose() => host.Dispose();

    private int Pieces(Renderer effect) => drawn.Pieces(effect).Length;

    private static ParticleSystem Sparks()
    {
        var sparks = new SceneObject("sparks").Add<ParticleSystem>();
        (sparks.burst, sparks.duration, sparks.life) = (10, .5f, new(.3f, .3f));
        return sparks;
    }

    [Fact]
    public void Particles_are_born_and_die_once_or_every_round()
    {
        var (once, round) = (Sparks(), Sparks());
        round.loop = true;
        round.rate = 60;
        host.Run(10);
        Assert.Equal((10, 20), (Pieces(once), Pieces(round)));
        host.Run(60);
        Assert.Equal((0, false, true), (Pieces(once), once.IsPlaying, round.IsPlaying));
        Assert.InRange(Pieces(round), 17, 29);
        round.Stop();
        host.Run(20);
        Assert.False(round.IsPlaying);
    }

    [Fact]
    public void An_effect_starts_anew_beside_what_still_flies()
    {
        var sparks = Sparks();
        host.Run(60);
        sparks.Play();
        host.Run(12);
        Assert.Equal(10, Pieces(sparks));
        sparks.Time = 0;
        host.Run(2);
        Assert.Equal(20, Pieces(sparks));
        Assert.Equal(10, drawn.Pieces(sparks).Count(static p => p[0].Length() < .1f));
    }

    [Fact]
    public void A_trail_follows_leaves_gaps_and_fades()
    {
        var trail = new SceneObject("trail").Add<TrailRenderer>();
        trail.time = .5f;
        for (var i = 0; i < 30; i++)
        {
            trail.emitting = i is < 10 or >= 20;
            trail.Transform.Position = new(i, 0, 0);
            host.Run(1);
        }
        // one piece for each step, none between 9 and 20
        var places = drawn.Pieces(trail).SelectMany(static p => p).Select(static corner => (int)MathF.Round(corner.X)).ToArray();
        Assert.Equal([.. Enumerable.Range(0, 10), .. Enumerable.Range(20, 10)], places.Distinct().Order());
        trail.emitting = false;
        host.Run(40);
        Assert.Equal(0, Pieces(trail));
    }

    [Fact]
    public void Effects_make_no_garbage()
    {
        var fountain = Sparks();
        (fountain.loop, fountain.rate) = (true, 300);
        var trail = new SceneObject("trail").Add<TrailRenderer>();
        var line = new SceneObject("line").Add<LineRenderer>();
        var points = new Vector3[20];
        void Go(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                trail.Transform.Position = points[i % 20] = new(i % 20, i % 3, 0);
                line.SetPoints(points);
                Loop.Tick(1 / 60f);
            }
        }
        Go(200);
        Assert.Equal(0, Garbage.Of(() => Go(100)));
    }
}
