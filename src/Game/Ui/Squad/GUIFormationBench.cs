namespace HV;

/// <summary>A seat on the bench. A quick move up or down scrolls the bench; one to the side, or any after holding, drags the player.</summary>
public sealed class GUIFormationBench : GUIFormationItem, IPointerDown, IPointerUp
{
    private const float FrameSeconds = 1 / 60f, HoldSeconds = 20 * FrameSeconds;

    /// <summary>Pixels a second, with the whole way taken as one frame's.</summary>
    private const float Quick = 500;

    private enum Gesture { None, Undecided, Drag, Scroll }

    /// <summary>Lit while a drop would go here.</summary>
    public SceneObject aim = null!;

    private Gesture gesture;
    private Vector2 touchPos;
    private float heldSeconds;
    private bool moved;

    /// <summary>It stands in the first of the bench's two columns.</summary>
    public bool IsLeft { get; set; }

    private ScrollView scrollList => group.LeftList;

    public override bool CheckSwitchable() => player is { RedCard: 0, IsInjury: false } && group.MayComeOn(player);

    public override void OnCovered(bool covered, UIPosition position) => aim.SetActive(covered);

    public override void UpdateRevisedFormationUI()
    {
        base.UpdateRevisedFormationUI();
        aim.SetActive(false);
    }

    public void OnPointerDown(Pointer p)
    {
        if (p.Id < 0) return;
        gesture = Gesture.Undecided;
        heldSeconds = 0;
        moved = false;
        scrollList.OnInitDrag(p);
    }

    public void OnPointerUp(Pointer p)
    {
        if (p.Id < 0 || gesture != Gesture.Undecided) return;
        Decide(Gesture.None);
        // a hand that trembled gets no click, but meant one
        if (moved) Tap();
    }

    public override void OnBeginDrag(Pointer p) => (touchPos, moved) = (p.Position, true);

    public override void OnDrag(Pointer p)
    {
        if (gesture == Gesture.Undecided) Choose(p);
        if (gesture == Gesture.Scroll) scrollList.OnDrag(p);
        else base.OnDrag(p);
    }

    public override void OnEndDrag(Pointer p)
    {
        if (gesture == Gesture.Scroll) scrollList.OnEndDrag(p);
        else base.OnEndDrag(p);
        gesture = Gesture.None;
    }

    /// <summary>What is scrolled out of sight is no aim.</summary>
    internal override bool Contains(Vector2 point) => base.Contains(point) && scrollList.Owner.Rect.Contains(point);

    protected override void Update()
    {
        if (gesture != Gesture.Undecided) return;
        heldSeconds += Clock.Unscaled;
        if (heldSeconds >= HoldSeconds && CanDrage) Grow(on: true);
    }

    protected override void OnDisable()
    {
        if (gesture != Gesture.None) Decide(Gesture.None);
    }

    private void Choose(Pointer p)
    {
        var speed = Vector2.Abs(p.Position - touchPos) / FrameSeconds;
        var scrolls = group.HiddenBench > 0;
        if (scrolls && speed.Y >= Quick && (speed.X <= Quick || speed.Y >= speed.X))
        {
            Decide(Gesture.Scroll);
            scrollList.OnBeginDrag(p);
            PlayerDetailInfoViewer.Reset();
        }
        else if (!scrolls || heldSeconds >= HoldSeconds || (speed.X > Quick && speed.Y < speed.X))
        {
            Decide(Gesture.Drag);
            OnBeginDrag(p, resetPlayerDetailInfo: true);
        }
        // a slow move counts as holding once more
        else heldSeconds += Clock.Unscaled;
    }

    private void Decide(Gesture chosen)
    {
        gesture = chosen;
        Grow(picked.ActiveSelf);
    }
}
