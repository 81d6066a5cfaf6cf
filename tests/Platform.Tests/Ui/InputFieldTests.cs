namespace Platform.Tests.Ui;

public sealed class InputFieldTests : UiTest
{
    private readonly InputField field;
    private readonly List<string> ended = [];

    public InputFieldTests()
    {
        var o = Box("field", Root, 0, 0, 300, 50);
        o.Add<Image>();
        var text = Box("Text", o, 0, 0, 300, 50);
        field = new InputField { label = text.Add<Label>() };
        o.Add(field);
        field.onEndEdit.Add(ended.Add);
    }

    private static void Type(string text)
    {
        Platform.Input.State.Text(text);
        Frames();
    }

    private static void With(int modifier, int key)
    {
        Platform.Input.State.Key(modifier, true);
        Key(key);
        Platform.Input.State.Key(modifier, false);
        Frames();
    }

    [Fact]
    public void Typing_begins_with_a_click_and_ends_with_Enter_or_a_click_elsewhere()
    {
        Type("lost");
        Click(200, 20);
        Type("Halv");
        Type("orine");
        Assert.Equal(("Halvorine", "Halvorine"), (field.text, field.label.text));
        Assert.Empty(ended);
        Key(Keys.Enter);
        Type("lost");
        Click(200, 20);
        Click(800, 400); // also without a change
        Assert.Equal(["Halvorine", "Halvorine"], ended);
        field.text = "by code";
        Assert.Equal(2, ended.Count);
    }

    [Fact]
    public void Keys_move_select_copy_and_delete()
    {
        field.text = "north end";
        field.Focus();
        With(Keys.LeftControl, 'c'); // all is selected at first
        Assert.Equal("north end", Loop.Host.Clipboard);
        Key(Keys.End);
        With(Keys.LeftControl, Keys.Backspace);
        Assert.Equal("north ", field.text);
        Key(Keys.Home);
        Key(Keys.Delete);
        Type("N");
        With(Keys.LeftShift, Keys.Right);
        With(Keys.LeftControl, 'x');
        Assert.Equal(("Nrth ", "o"), (field.text, Loop.Host.Clipboard));
        With(Keys.LeftControl, 'v');
        With(Keys.LeftControl, 'v');
        Assert.Equal("Noorth ", field.text);
        Key(Keys.Escape);
        Assert.Equal("north end", field.text);
    }

    [Fact]
    public void A_shortcut_counts_however_quickly_it_is_pressed()
    {
        Loop.Host.Clipboard = "pasted";
        field.Focus();
        foreach (var (key, isDown) in new[] { (Keys.LeftControl, true), ('v', true), ('v', false), (Keys.LeftControl, false) })
            Platform.Input.State.Key(key, isDown);
        Frames();
        Assert.Equal("pasted", field.text);
    }

    [Theory]
    [InlineData(2, false, "107", "10")]
    [InlineData(0, false, "two\nlines", "two lines")]
    [InlineData(0, true, "two\r\nlines", "two\nlines")]
    [InlineData(3, false, "ab\U0001F3C6", "ab")] // a sign of two characters is never cut in half
    public void Pasted_text_is_fitted_to_the_field(int limit, bool multiline, string pasted, string expected)
    {
        (field.limit, field.multiline) = (limit, multiline);
        field.Focus();
        Type(pasted);
        Assert.Equal(expected, field.text);
    }

    [Fact]
    public void A_text_too_long_for_the_field_ends_in_dots_until_it_is_edited()
    {
        field.text = "Asociación Deportiva Juventud Unida de Punta Sola y Defensores de Mataderal";
        Assert.True(field.label.IsCut);
        field.Focus();
        Assert.False(field.label.IsCut);
        Key(Keys.Escape);
        Assert.True(field.label.IsCut);
    }

    [Fact]
    public void The_mouse_sets_the_caret_and_selects()
    {
        field.text = "iiiiMMMM";
        Click(200, 20); // behind the text
        Type("!");
        Assert.Equal("iiiiMMMM!", field.text);
        Drag(new(1, 20), new(280, 20));
        Type("x");
        Assert.Equal("x", field.text);
        foreach (var x in new[] { 3, 6, 9, 12, 15, 18 }) // never inside a sign
        {
            field.text = "\U0001F3C6";
            Frames(60);
            Click(x, 20);
            Type("a");
            Assert.Contains("\U0001F3C6", field.text);
        }
    }

    [Fact]
    public void Unfinished_text_is_shown_but_not_taken()
    {
        field.text = "東";
        field.Focus();
        Key(Keys.End);
        Platform.Input.State.Compose("きょ");
        Frames();
        Assert.Equal(("東", "東きょ"), (field.text, field.label.text));
        Type("京");
        Assert.Equal(("東京", "東京"), (field.text, field.label.text));
    }
}
