namespace Platform;

/// <summary>Many small pictures that are thrown out, fly and fade.</summary>
public sealed class ParticleSystem : Renderer
{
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

    /// <summary>Least and greatest speed along the object's up axis.</summary>
    public Vector2 speed { get; set; } = Vector2.One;

    /// <summary>Half the angle in degrees within which they fly out.</summary>
    public float spread { get; set; } = 25;

    /// <summary>They begin this far round the middle.</summary>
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

    public bool IsPlaying => false;

    /// <summary>Seconds since the start of the round.</summary>
    public float Time { get; set; }

    protected internal override Mesh? Shape => null;

    public void Play() { }

    /// <summary>No new ones; those in the air end by themselves.</summary>
    public void Stop() { }

    /// <summary>This and all active ones below.</summary>
    public void PlayAll() { }
    public void StopAll() { }
}
