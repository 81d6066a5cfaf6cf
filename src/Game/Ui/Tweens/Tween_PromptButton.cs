/*
 * Shrinks its object to nothing on enable and, a frame later, grows it past its full scale and
 * back.
 */
namespace Common;

/// <summary>Pops a button up whenever it appears.</summary>
public class Tween_PromptButton : Component
{
    private const float DT = .45f, overshoot = 3.2f;

    /// <summary>Only the first appearance pops.</summary>
    public bool onlyOnce;

    private Vector3? localScale;
    private bool popped;

    protected override void OnEnable()
    {
        if (onlyOnce && popped) return;
        popped = true;
        localScale = Transform.LocalScale;
        Transform.LocalScale = Vector3.Zero;
        Run(DelayPrompt(localScale.Value));
    }

    protected override void OnDisable()
    {
        if (localScale is not { } full) return;
        Tween.Of(Transform).Kill(false);
        // A button hidden halfway would otherwise keep its partial scale, and the next OnEnable
        // would take that for the full one.
        Transform.LocalScale = full;
    }

    protected virtual IEnumerator DelayPrompt(Vector3 full)
    {
        yield return null;
        Transform.ScaleTo(full, DT).Ease(Ease.OutBack, overshoot);
    }
}
