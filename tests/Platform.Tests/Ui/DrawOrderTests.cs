namespace Platform.Tests.Ui;

public sealed class DrawOrderTests : UiTest
{
    [Fact]
    public void Figures_stand_between_what_lies_below_and_above_them_and_share_its_clip()
    {
        var view = Box("view", Root, 10, 20, 300, 200);
        view.Add<RectMask>();
        view.Add<Image>();
        new SceneObject("figure", view).Add<MeshRenderer>();
        Box("text", view, 0, 0, 100, 40).Add<Label>().text = "above";
        Box("next", Root, 0, 0, 50, 50).Add<Image>();

        var list = new UiDrawList();
        UiPicture.Layout();
        UiPicture.Build(list);
        var clip = new RectInt(10, 20, 300, 200);
        Assert.Equal([(false, clip), (true, clip), (false, clip), (false, new RectInt(0, 0, 1000, 500))], list.Batches.Select(b => (b.Mesh != null, b.Clip)));
        Assert.Equal(list.Vertices.Count, list.Batches.Sum(b => b.Count));
    }

    [Fact]
    public void Canvases_are_drawn_and_hit_in_their_order()
    {
        var above = new SceneObject("above", null, ui: true);
        above.Add(new Canvas { order = 1, reference = new Vector2(1000, 500) });
        var clicks = new List<string>();
        foreach (var canvas in new[] { above, Root })
        {
            var o = Box("button", canvas, 0, 0, 100, 100);
            o.Add<Image>();
            o.Add<Button>().onClick.Add(() => clicks.Add(canvas.Name));
        }
        Click(50, 50);
        above.SetActive(false);
        Click(50, 50);
        Assert.Equal(["above", "canvas"], clicks);
    }
}
