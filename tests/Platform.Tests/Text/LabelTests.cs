using Platform.Tests.Ui;

namespace Platform.Tests.Text;

public sealed class LabelTests : UiTest
{
    /// <summary>The letters as the label draws them.</summary>
    private static List<UiVertex> Draw()
    {
        var list = new UiDrawList();
        UiPicture.Layout();
        UiPicture.Build(list);
        return list.Vertices;
    }

    private Label Add(string text, float width, float height)
    {
        var label = Box("label", Root, 100, 100, width, height).Add<Label>();
        (label.text, label.size) = (text, 24);
        return label;
    }

    [Theory]
    [InlineData("Spielerentwicklung", 170, 30)] // narrower letters
    [InlineData("A rather long line of text that needs two lines", 300, 64)] // wraps
    [InlineData("Far too much text for such a small place, whatever the letters", 150, 30)] // shortened
    [InlineData("Cup \U0001F3C6\U0001F3C6\U0001F3C6\U0001F3C6\U0001F3C6\U0001F3C6\U0001F3C6\U0001F3C6\U0001F3C6", 90, 30)] // shortened between signs
    [InlineData("123,456,789,000", 90, 30)] // a number gets smaller
    public void A_text_stays_inside_its_box(string text, float width, float height)
    {
        Add(text, width, height);
        var letters = Draw();
        Assert.InRange(letters.Min(v => v.Pos.X), 99, 100 + width);
        Assert.InRange(letters.Max(v => v.Pos.X), 100, 101 + width);
        if (!text.Any(char.IsLetter)) Assert.Equal(text.Length * 4, letters.Count);
    }

    [Theory]
    [InlineData("One club, season after season", 260, 2, 200)] // two lines of one length
    [InlineData("Rivermark United", 207, 1, 207)] // a little too long: smaller, not broken
    [InlineData("アウェイユニフォーム", 200, 1, 200)] // one word
    [InlineData("Deutschland (F)", 136, 1, 136)] // one word with its mark
    [InlineData("Deutschland (F)", 110, 2, 110)] // no room for both
    public void Lines_are_broken_evenly_and_only_when_it_helps(string text, float width, int lines, float widest)
    {
        Add(text, width, 60);
        var letters = Draw();
        Assert.Equal(lines, letters.Max(v => v.Pos.Y) - letters.Min(v => v.Pos.Y) > 40 ? 2 : 1);
        Assert.InRange(letters.Max(v => v.Pos.X) - letters.Min(v => v.Pos.X), widest / 2, widest);
    }

    [Fact]
    public void Two_sentences_take_a_line_each()
    {
        Add("Nothing can be sold: a squad needs sixteen players.", 300, 70);
        List<float> heights = [.. Draw().Chunk(4).Select(static letter => letter.Average(static v => v.Pos.Y))];
        Assert.Equal("Nothing can be sold:".Length, heights.Count(y => y < (heights.Min() + heights.Max()) / 2));
    }

    [Theory]
    [InlineData("Text", Align.Left, false)]
    [InlineData("Text", Align.Right, true)]
    [InlineData("نص", Align.Left, true)] // begins at the right
    public void A_text_begins_at_its_side(string text, Align align, bool right)
    {
        Add(text, 400, 40).align = align;
        Assert.Equal(right, Draw().Average(v => v.Pos.X) > 300);
    }

    /// <summary>Latin names are marked like this in Arabic texts.</summary>
    [Fact]
    public void All_lines_of_a_name_that_keeps_left_begin_there()
    {
        Add("\u200F\u200EBrackenport City", 140, 70).keepsLeft = true;
        var lines = Draw().Chunk(4).GroupBy(static letter => letter.Average(static v => v.Pos.Y) > 135).ToList();
        Assert.Equal(2, lines.Count);
        Assert.All(lines, static line => Assert.InRange(line.SelectMany(static letter => letter).Min(static v => v.Pos.X), 98, 104));
    }

    [Fact]
    public void A_click_on_a_link_tells_where_it_leads()
    {
        var label = Add("Read the <link=rules>rules</link> first", 400, 40);
        label.tags = true;
        var opened = new List<string>();
        label.onLink.Add(opened.Add);
        Click(110, 120);
        Assert.Empty(opened);
        Click(205, 120);
        Assert.Equal(["rules"], opened);
    }

    [Fact]
    public void Tags_are_text_where_nobody_asked_for_them()
    {
        const string text = "<i>Rovers</i>";
        var label = Add(text, 400, 40);
        Assert.Equal(text.Length, Draw().Count / 4);
        label.tags = true;
        Assert.Equal("Rovers".Length, Draw().Count / 4);
    }

    [Fact]
    public void A_frame_takes_no_memory_once_all_is_drawn()
    {
        for (var i = 0; i < 50; i++)
        {
            var row = Box($"{i}", Root, 0, i * 10, 200, 30);
            row.Add<Image>();
            row.Add<Button>();
            Box("Text", row, 0, 0, 200, 30).Add<Label>().text = $"Player {i}";
        }
        Root.Add<VerticalGroup>();
        Move(50, 50);
        Frames(20);
        Assert.Equal(0, Garbage.Of(() => Frames(20)));
    }
}
