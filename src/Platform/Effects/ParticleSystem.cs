using System.Runtime.InteropServices;

namespace Platform;

/// <summary>Many small pictures that are thrown out, fly and fade. They move with their object.</summary>
public sealed partial class ParticleSystem : Renderer
{
    private const float Earth = 9.81f;

    // its own, so that seeded draws of the game don't depend on what is seen
    private static readonly Rng Chance = new(1);

    private readonly List<Particle> particles = [];
    private bool emitting, burstDue;
    private float due, now;

    public bool loop { get; set; }

    /// <summary>Starts as soon as it is switched on.</summary>
    public bool playOnStart { get; set; } = true;

    /// <summary>Seconds of one round.</summary>
    public float duration { get; set; } = 1;

    /// <summary>New ones a second.</summary>
    public float rate { get; set; }

    /// <summary>New ones at the start of each round.</summary>
    public int burst { get; set; }

    /// <summary>Shortest and longest life in seconds.</summary>
    public Vector2 life { get; set; } = Vector2.One;

    /// <summary>Least and greatest speed, about along the object's up axis.</summary>
    public Vector2 speed { get; set; } = Vector2.One;

    /// <summary>Degrees by which they fly out to the sides at most; 180 for all ways.</summary>
    public float spread { get; set; } = 25;

    /// <summary>They begin up to this far from the middle.</summary>
    public float radius { get; set; }

    /// <summary>Size at birth and at the end.</summary>
    public Vector2 size { get; set; } = new(.1f, .1f);

    public Color color { get; set; } = Color.White;
    public Color endColor { get; set; } = new(1, 1, 1, 0);

    /// <summary>Pulls down, as a multiple of the earth's.</summary>
    public float gravity { get; set; }

    /// <summary>Degrees a second, least and greatest.</summary>
    public Vector2 spin { get; set; }

    /// <summary>Turn at birth in degrees; about z it turns in the picture.</summary>
    public Vector3 StartRotation { get; set; }

    public bool IsPlaying => emitting || particles.Count > 0;

    /// <summary>Seconds since the start of the round; 0 begins it anew.</summary>
    public float Time
    {
        get => now;
        set => (now, burstDue) = (value, burstDue || value == 0);
    }

    public void Play()
    {
        if (emitting) return;
        emitting = true;
        Time = 0;
    }

    /// <summary>No new ones; those in the air end by themselves.</summary>
    public void Stop() => emitting = false;

    /// <summary>Stops this and all active ones below.</summary>
    public void StopAll()
    {
        foreach (var system in Owner.GetAll<ParticleSystem>(inactive: false)) system.Stop();
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        if (playOnStart) Play();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        emitting = false;
        particles.Clear();
    }

    protected internal override void Update()
    {
        Fly(Clock.Delta);
        if (emitting) Emit(Clock.Delta);
    }

    private void Fly(float seconds)
    {
        var pull = gravity == 0 ? Vector3.Zero : Vector3.Transform(Vector3.UnitY * (-Earth * gravity * seconds), Quaternion.Conjugate(Transform.Rotation));
        foreach (ref var p in CollectionsMarshal.AsSpan(particles))
        {
            p.Age += seconds;
            p.Speed += pull;
            p.Place += p.Speed * seconds;
            p.Turn += p.Spin * seconds;
        }
        particles.RemoveAll(static p => p.Age >= p.Life);
    }

    private void Emit(float seconds)
    {
        if (burstDue)
            for (var i = 0; i < burst; i++) Throw(0);
        burstDue = false;
        for (due += rate * seconds; due >= 1; due--) Throw((due - 1) / rate);
        now += seconds;
        if (now < duration) return;
        if (loop) Time = 0;
        else Stop();
    }

    /// <param name="age">It was due this long before the frame.</param>
    private void Throw(float age)
    {
        // heights that are evenly spread make ways that are evenly spread
        var up = Chance.Range(MathF.Cos(spread * MathF.PI / 180), 1);
        var (sin, cos) = MathF.SinCos(Chance.Range(0, MathF.Tau));
        var flat = MathF.Sqrt(MathF.Max(0, 1 - up * up));
        var way = new Vector3(cos * flat, up, sin * flat);
        var velocity = way * Chance.Range(speed.X, speed.Y);
        var start = radius > 0 ? Inside() * radius : Vector3.Zero;
        particles.Add(new(start + velocity * age, velocity, age, Chance.Range(life.X, life.Y), 0, Chance.Range(spin.X, spin.Y)));
    }

    private static Vector3 Inside()
    {
        while (true)
        {
            var p = new Vector3(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f), Chance.Range(-1f, 1f));
            if (p.LengthSquared() <= 1) return p;
        }
    }
}
