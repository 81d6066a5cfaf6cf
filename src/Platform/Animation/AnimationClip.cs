namespace Platform;

/// <summary>A recorded movement: of a body, of any numbers and switches below an object, or both.</summary>
public sealed class AnimationClip
{
    public string Name { get; set; } = "";

    /// <summary>Seconds.</summary>
    public float Length { get; set; }

    public bool Loop { get; set; }
    public BodyMotion? Body { get; set; }
    public PropertyTrack[] Properties { get; set; } = [];

    /// <summary>In the order of their times.</summary>
    public ClipEvent[] Events { get; set; } = [];

    /// <summary>Poses the object as at this time and puts it where the clip has gone since its start.</summary>
    public void Sample(SceneObject root, float seconds) { }
}
