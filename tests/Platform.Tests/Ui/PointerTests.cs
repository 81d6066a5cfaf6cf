namespace Platform.Tests.Ui;

public sealed class PointerTests : UiTest
{
    private readonly List<string> trace = [];

    private sealed class Watcher : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
    {
        public List<string> Trace = [];
        public void OnPointerDown(Pointer p) => Trace.Add($"{Owner.Name}.down");
        public void OnPointerUp(Pointer p) => Trace.Add($"{Owner.Name}.up");
        public void OnPointerClick(Pointer p) => Trace.Add($"{Owner.Name}.click");
        public void OnPointerEnter(Pointer p) => Trace.Add($"{Owner.Name}.enter");
        public void OnPointerExit(Pointer p) => Trace.Add($"{Owner.Name}.exit");
    }

    private sealed class Shrinking : Component, IPointerDown, IPointerUp
    {
        public void OnPointerDown(Pointer p) => Be(.95f, width: 200);
        public void OnPointerUp(Pointer p) => Be(1, width: 300);
        private void Be(float scale, float width) => (Transform.LocalScale, Owner.Rect.SizeDelta) = (new Vector3(scale), new Vector2(width, 100));
    }

    private sealed class Dragged : Component, IBeginDrag, IDrag, IEndDrag
    {
        public List<string> Trace = [];
        public void OnBeginDrag(Pointer p) => Trace.Add($"{Owner.Name}.begin");
        public void OnDrag(Pointer p) => Trace.Add($"{Owner.Name}.drag");
        public void OnEndDrag(Pointer p) => Trace.Add($"{Owner.Name}.end");
    }

    private SceneObject Watched(string name, SceneObject parent, float x, float y, float width, float height)
    {
        var o = Box(name, parent, x, y, width, height);
        o.Add<Image>();
        o.Add<Watcher>().Trace = trace;
        return o;
    }

    [Fact]
    public void A_click_reaches_the_nearest_handler_above_the_topmost_graphic()
    {
        var row = Watched("row", Root, 100, 100, 300, 100);
        Box("text", row, 10, 10, 100, 50).Add<Image>();
        Click(120, 120);
        Assert.Equal(["row.enter", "row.down", "row.up", "row.click"], trace);
        trace.Clear();

        // a cover without a handler swallows the click
        Box("cover", Root, 0, 0, 1000, 500).Add<Image>().color = Color.Clear;
        Click(120, 120);
        Assert.Equal(["row.exit"], trace);
    }

    [Theory]
    [InlineData(398, false, true)]
    [InlineData(402, false, false)]
    [InlineData(398, true, false)]
    public void A_control_that_shrinks_while_it_is_pressed_is_clicked_in_its_whole_place(float x, bool covered, bool clicked)
    {
        var row = Watched("row", Root, 100, 100, 300, 100);
        row.Add<Shrinking>();
        Move(397, 150);
        Press();
        if (covered) Box("cover", Root, 0, 0, 1000, 500).Add<Image>();
        Move(x, 150);
        Press(false);
        Assert.Equal(clicked, trace.Contains("row.click"));
        Assert.Equal(clicked, !trace.Contains("row.exit"));
    }

    [Fact]
    public void A_small_movement_still_clicks_and_a_larger_one_drags_the_list()
    {
        var list = Box("list", Root, 0, 0, 500, 500);
        list.Add<Dragged>().Trace = trace;
        Watched("row", list, 0, 0, 500, 100);
        Drag(new(50, 50), new(53, 52), new(55, 50));
        Assert.Equal(["row.enter", "row.down", "row.up", "row.click"], trace);
        trace.Clear();

        Drag(new(50, 50), new(50, 62), new(50, 90));
        Assert.Equal(["row.down", "row.up", "list.begin", "list.drag", "list.drag", "list.end"], trace);
    }

    [Fact]
    public void What_is_dragged_keeps_the_drag_and_passes_over_others()
    {
        var card = Watched("card", Root, 0, 0, 50, 50);
        card.Add<Dragged>().Trace = trace;
        card.Add<CanvasGroup>();
        Watched("slot", Root, 200, 0, 50, 50);
        Move(20, 20);
        Press();
        Move(60, 20);
        card.Get<CanvasGroup>()!.blocks = false;
        card.Rect.AnchoredPosition = new Vector2(400, 400);
        Move(220, 20);
        Press(false);
        Assert.Equal(["card.enter", "card.down", "card.begin", "card.drag", "card.exit", "card.drag", "slot.enter", "card.up", "card.end"], trace);
    }

    [Fact]
    public void A_press_and_release_within_one_frame_is_a_click()
    {
        Watched("row", Root, 0, 0, 100, 100);
        Platform.Input.State.Move(0, new Vector2(10, 10));
        Platform.Input.State.Press(0, true);
        Platform.Input.State.Press(0, false);
        Frames();
        Assert.Contains("row.click", trace);
    }

    [Fact]
    public void Masks_and_groups_shield_what_lies_below()
    {
        var view = Box("view", Root, 0, 0, 100, 100);
        view.Add<RectMask>();
        var inner = Watched("inner", view, 0, 0, 300, 100);
        Click(200, 50);
        Assert.Empty(trace);
        Click(50, 50);
        Assert.Contains("inner.click", trace);
        trace.Clear();
        inner.Add<CanvasGroup>().blocks = false;
        Click(50, 50);
        Assert.Equal(["inner.exit"], trace);
    }
}
