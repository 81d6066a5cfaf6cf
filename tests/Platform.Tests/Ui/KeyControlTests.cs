namespace Platform.Tests.Ui;

public sealed class KeyControlTests : UiTest
{
    private T Add<T>(SceneObject parent, float x, T control) where T : Component
    {
        var o = Box("control", parent, x, 0, 50, 50);
        o.Add<Image>();
        o.Add(control);
        return control;
    }

    [Fact]
    public void A_row_hands_left_and_right_to_the_controls_in_it()
    {
        var below = Add(Root, 800, new FocusRow());
        below.Owner.Rect.AnchoredPosition = new Vector2(0, 0);
        var row = Box("row", Root, 0, 200, 600, 50);
        row.Add<Image>();
        var (clicks, less, more) = (new List<string>(), Add(row, 200, new Button()), Add(row, 400, new Button()));
        less.onClick.Add(() => clicks.Add("less"));
        more.onClick.Add(() => clicks.Add("more"));
        var focus = new FocusRow { less = less, more = more };
        row.Add(focus);
        Focus.Current = focus;
        foreach (var key in new[] { Keys.Left, Keys.Left, Keys.Right, Keys.Enter }) Key(key);
        Assert.Equal(["less", "more", "more"], clicks); // the first press only shows the focus

        focus.slider = Add(row, 500, new Slider { max = 10, whole = true, value = 5 });
        Key(Keys.Right);
        Assert.Equal(6, focus.slider.value);
        Key(Keys.Down);
        Assert.Equal(below, Focus.Current);
    }

    [Fact]
    public void Shoulder_keys_turn_tabs_and_stop_at_the_ends()
    {
        var tabs = Box("tabs", Root, 0, 0, 300, 50);
        var group = tabs.Add<ToggleGroup>();
        tabs.Add<PageKeys>();
        var toggles = Enumerable.Range(0, 3).Select(i => Add(tabs, i * 100, new Toggle { group = group })).ToList();
        toggles[1].isOn = true;
        Focus.Current = toggles[1];
        Key('e');
        Key(Keys.PadRightShoulder);
        Assert.True(toggles[2].isOn);
        Assert.Same(toggles[2], Focus.Current);
        Key('q');
        Key('q');
        Assert.Equal([true, false, false], toggles.Select(t => t.isOn));
    }
}
