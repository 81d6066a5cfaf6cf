namespace Platform;

/// <summary>How a body goes on: the way in its own axes, and its turn on that way.</summary>
internal readonly record struct RootStep(Vector3 Way, Quaternion Turn)
{
    public static readonly RootStep None = new(Vector3.Zero, Quaternion.Identity);

    public RootStep Then(RootStep next) => new(Way + Vector3.Transform(next.Way, Turn), Turn * next.Turn);

    public RootStep Mirrored => new(Mirror.Of(Way), Mirror.Of(Turn));

    public static RootStep Lerp(RootStep a, RootStep b, float part) =>
        new(Vector3.Lerp(a.Way, b.Way, part), Quaternion.Lerp(a.Turn, b.Turn, part));
}
