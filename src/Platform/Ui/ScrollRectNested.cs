namespace Platform;

/// <summary>A scroll view that leaves gestures across its own direction to the nested scroll view around it.</summary>
public class ScrollRectNested : ScrollView
{
    private ScrollRectNested? around;
    private bool across;

    public override void OnBeginDrag(Pointer p)
    {
        var sideways = MathF.Abs(p.Delta.X) >= MathF.Abs(p.Delta.Y);
        across = around.Alive() && sideways != horizontal;
        if (across) p.Forward<IBeginDrag>(around!.Owner);
        else base.OnBeginDrag(p);
    }

    public override void OnDrag(Pointer p)
    {
        if (across) p.Forward<IDrag>(around!.Owner);
        else base.OnDrag(p);
    }

    public override void OnEndDrag(Pointer p)
    {
        if (across) p.Forward<IEndDrag>(around!.Owner);
        else base.OnEndDrag(p);
    }

    /// <summary>The wheel goes where the last gesture went.</summary>
    public override void OnScroll(Pointer p)
    {
        if (across) p.Forward<IScroll>(around!.Owner);
        else base.OnScroll(p);
    }

    protected internal override void Awake() => around = Owner.Parent?.GetInParents<ScrollRectNested>();
}
