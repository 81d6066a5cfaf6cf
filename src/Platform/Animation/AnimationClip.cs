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

    /// <summary>Metres a second from where the body starts to where it ends; 0 for one that stays.</summary>
    public float Pace => Body is { Way: [.., var end] } && Length > 0 ? end.Length() / Length : 0;

    /// <summary>In the order of their times.</summary>
    public ClipEvent[] Events { get; set; } = [];

    /// <summary>
    /// Poses the object as at this time and puts it where the clip has gone since its start, against its parent.
    /// The first call for a model, or its animator's awakening, must find it at rest.
    /// </summary>
    public void Sample(SceneObject root, float seconds)
    {
        var skeleton = Skeleton.Of(root);
        var binding = skeleton.Bind(this);
        binding.SetValues(seconds);
        if (!binding.MovesBody) return;
        var pose = skeleton.Scratch;
        binding.Read(seconds, pose, mirror: false);
        skeleton.Write(pose);
        binding.Place(seconds);
    }
}
