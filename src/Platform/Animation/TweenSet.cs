namespace Platform;

/// <summary>All running tweens of one object.</summary>
public readonly record struct TweenSet(LiveObject Owner)
{
    public void Pause() => Tweens.ForEach(Owner, static t => t.Pause());

    /// <summary>Ends them where they are, or in their final states.</summary>
    public void Kill(bool complete = false) => Tweens.ForEach(Owner, complete ? static t => t.Kill(true) : static t => t.Kill());
}
