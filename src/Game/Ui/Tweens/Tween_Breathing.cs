/*
 * Swings the object's scale between two bounds in an endless chain, where the end of each tween
 * starts the next. Awake multiplies the bounds by the object's own scale: at scale 2, a min of .95
 * becomes 1.9.
 */
namespace Common;

/// <summary>Lets an element grow and shrink slowly while it is shown.</summary>
public sealed class Tween_Breathing : Component
{
    public float max = 1, min = .95f, bigDur = 1.4f, littleDur = 2, waitDur;

    private float scale;

    protected override void Awake()
    {
        scale = Transform.LocalScale.X;
        max *= scale;
        min *= scale;
    }

    protected override void OnEnable()
    {
        // The tween back to full size that OnDisable starts may still be running and would pull
        // against the new chain.
        Tween.Of(Transform).Kill(false);
        Transform.LocalScale = new Vector3(min);
        Breathe();
    }

    protected override void OnDisable()
    {
        Tween.Of(Transform).Kill(false);
        Transform.ScaleTo(max, .2f);
    }

    private void Breathe() =>
        Transform.ScaleTo(max, bigDur).Delay(waitDur).OnDone(() => Transform.ScaleTo(min, littleDur).OnDone(Breathe));
}
