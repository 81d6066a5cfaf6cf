namespace Common;

/// <summary>Lets the window give way to what it covers.</summary>
public sealed class Tween_CloseFade : Tween_Close
{
    protected override void Awake()
    {
        base.Awake();
        DT = .4f;
    }

    protected override IEnumerator DelayClose()
    {
        yield return null;
        var group = Owner.AddComponentNotExist<CanvasGroup>();
        // what appears can be used at once
        group.blocks = false;
        group.FadeTo(0, DT);
    }
}
