namespace Platform.Tests.Ui;

public sealed class LayoutTests : UiTest
{
    [Fact]
    public void A_list_grows_with_its_rows_and_texts_below_a_column_wrap_first()
    {
        var list = Box("list", Root, 0, 0, 200, 10);
        list.Add(new VerticalGroup { spacing = 5, padding = new Vector4(10, 20, 10, 30), setHeight = true, fillWidth = true });
        list.Add(new SizeFitter { vertical = true });
        var plain = Box("plain", list, 0, 0, 50, 40);
        var label = Box("label", list, 0, 0, 50, 0).Add<Label>();
        (label.size, label.text) = (20, "As many words as it takes to fill at least three lines of this column");
        Canvas.ForceLayout();
        Assert.Equal(new Vector2(180, 40), plain.Rect.Size);
        Assert.True(label.Rect.Size.Y >= 3 * 20);
        Assert.Equal(20 + 40 + 5 + label.Rect.Size.Y + 30, list.Rect.Size.Y, .01f);

        plain.SetActive(false);
        Canvas.ForceLayout();
        Assert.Equal(20 + label.Rect.Size.Y + 30, list.Rect.Size.Y, .01f);
    }

    [Theory]
    [InlineData(Align.TopLeft, 0)]
    [InlineData(Align.Top, 75)]
    [InlineData(Align.TopRight, 150)]
    public void Rows_stand_where_they_are_aligned_until_something_changes(Align align, float expected)
    {
        var row = Box("row", Root, 0, 0, 300, 50);
        row.Add(new HorizontalGroup { spacing = 10, align = align });
        var (a, b) = (Box("a", row, 0, 0, 90, 20), Box("b", row, 0, 0, 50, 20));
        Canvas.ForceLayout();
        Assert.Equal((expected, expected + 100), (Left(a), Left(b)));

        // a motion between two layouts stays
        a.Rect.AnchoredPosition += new Vector2(7, 0);
        Canvas.ForceLayout();
        Assert.Equal(expected + 7, Left(a));
    }

    [Fact]
    public void Where_room_is_short_texts_give_way_and_icons_do_not()
    {
        var button = Box("button", Root, 0, 0, 200, 50);
        button.Add(new HorizontalGroup { spacing = 10, setWidth = true, fillHeight = true });
        var icon = Box("icon", button, 0, 0, 1, 1);
        icon.Add<LayoutElement>().min = icon.Get<LayoutElement>()!.preferred = new Vector2(32);
        var label = Box("label", button, 0, 0, 1, 1).Add<Label>();
        (label.size, label.text) = (30, "Auswärtstrikots wählen");
        Canvas.ForceLayout();
        Assert.Equal((32, 158), (icon.Rect.Size.X, label.Rect.Size.X));
    }

    [Theory]
    [InlineData(Align.TopLeft, 170, 0)]
    [InlineData(Align.TopRight, 170, 170)]
    public void Cells_fill_row_after_row(Align align, float third, float fourth)
    {
        var grid = Box("grid", Root, 0, 0, 250, 500);
        grid.Add(new GridGroup { cell = new Vector2(80, 40), spacing = new Vector2(5, 10), align = align });
        for (var i = 0; i < 4; i++) Box($"{i}", grid, 0, 0, 1, 1);
        Canvas.ForceLayout();
        Assert.Equal((third, 500), (Left(grid.Children[2]), Top(grid.Children[2])));
        Assert.Equal((fourth, 450), (Left(grid.Children[3]), Top(grid.Children[3])));
    }

    [Theory]
    [InlineData(1280, 720, true, .6667f)]
    [InlineData(1600, 720, true, .6667f)] // wider: more canvas
    [InlineData(960, 1080, false, .7071f)] // half way between both sides
    public void A_canvas_scales_with_the_window(int width, int height, bool fit, float expected)
    {
        Loop.Start(new NullHost(width, height), new NullGpu(), new NullAudio());
        var canvas = Root.Get<Canvas>()!;
        (canvas.reference, canvas.fit, canvas.match) = (new Vector2(1920, 1080), fit, .5f);
        Canvas.ForceLayout();
        Assert.Equal(expected, canvas.Scale, .0001f);
        Assert.Equal(new Vector2(width, height) / canvas.Scale, Root.Rect.Size);
    }

    private static float Left(SceneObject o) => Corner(o).X;
    private static float Top(SceneObject o) => Corner(o).Y;

    private static Vector3 Corner(SceneObject o)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        o.Rect.Corners(corners);
        return corners[1];
    }
}
