namespace HV;

/// <summary>Starts a model's clip at a part of its length.</summary>
public sealed class AnimatorPlayTime : Component
{
    public float normalizedTime;

    protected override void Start()
    {
        var animator = Get<Animator>()!;
        animator.Play(animator.Current().Name, normalized: normalizedTime);
    }
}
