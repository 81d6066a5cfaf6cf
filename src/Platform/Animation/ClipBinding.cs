namespace Platform;

/// <summary>A clip with the bones and values of one object that it moves.</summary>
internal sealed class ClipBinding
{
    private readonly BodyMotion? body;
    private readonly int[] bones, mirrored;
    private readonly AnimatedValue[] values;
    private readonly Transform root;

    public ClipBinding(AnimationClip clip, SceneObject root, Skeleton skeleton)
    {
        Clip = clip;
        this.root = root.Transform;
        body = clip.Body;
        var names = body?.Bones ?? [];
        bones = [.. names.Select(skeleton.Find)];
        mirrored = [.. names.Select(name => skeleton.Find(Humanoid.Mirrored(name)))];
        values = [.. clip.Properties.Select(track => new AnimatedValue(root, track))];
    }

    public AnimationClip Clip { get; }
    public bool MovesBody => body != null;

    public void SetValues(float seconds)
    {
        foreach (var value in values) value.Set(seconds);
    }

    public void Read(float seconds, Pose into, bool mirror)
    {
        into.Rest();
        if (body == null) return;
        var (frame, next, part) = Frame(seconds);
        var (from, to) = (frame * bones.Length, next * bones.Length);
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = mirror ? mirrored[i] : bones[i];
            if (bone < 0) continue;
            var turn = Quaternion.Lerp(body.Turns[from + i], body.Turns[to + i], part);
            into.Turns[bone] = mirror ? Mirror.Of(turn) : turn;
        }
        var hips = Vector3.Lerp(body.Hips[frame], body.Hips[next], part);
        into.Hips = mirror ? Mirror.Of(hips) : hips;
    }

    /// <summary>How far the body went since the start, up to a time within one round.</summary>
    public RootStep Way(float seconds)
    {
        if (body == null || body.Way.Length == 0) return RootStep.None;
        var (frame, next, part) = Frame(seconds);
        return new(Vector3.Lerp(body.Way[frame], body.Way[next], part), Quaternion.Lerp(body.Facing[frame], body.Facing[next], part));
    }

    /// <summary>Puts the object where the clip has gone since its start.</summary>
    public void Place(float seconds)
    {
        if (body == null || body.Way.Length == 0) return;
        var way = Way(seconds);
        root.LocalPosition = way.Way * root.LocalScale;
        root.LocalRotation = way.Turn;
    }

    private (int Frame, int Next, float Part) Frame(float seconds)
    {
        var last = body!.Frames - 1;
        var at = Clip.Length > 0 ? Math.Clamp(seconds / Clip.Length, 0, 1) * last : 0;
        var frame = (int)at;
        return (frame, Math.Min(frame + 1, last), at - frame);
    }
}
