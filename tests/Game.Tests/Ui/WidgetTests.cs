using static HV.LanguageSetting;

namespace Game.Tests.Ui;

public sealed class WidgetTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Each_label_gets_the_font_of_its_own_style_and_keeps_it_where_a_language_has_none()
    {
        var upright = Labelled(FontStyle.Normal);
        var slanted = Labelled(FontStyle.Italic);
        SetLanguage(eLanguage.RU);
        Assert.Equal(Fonts.Default, slanted.CurrentFont);
        SetLanguage(eLanguage.DE);
        SetLanguage(eLanguage.ES_ES);
        Assert.Equal((Fonts.Default, Fonts.Italic), (upright.CurrentFont, slanted.CurrentFont));
    }

    [Fact]
    public void A_stripped_scroll_view_halves_its_speed_each_second()
    {
        var view = new SceneObject("view", ui: true);
        var content = new SceneObject("content", view, ui: true);
        var scroll = view.Add<ScrollRectStripped>();
        scroll.content = content.Rect;
        scroll.movement = ScrollMovement.Unrestricted;
        scroll.Velocity = new Vector2(0, 1000);
        host.Run(60);
        Assert.Equal(500, scroll.Velocity.Y, 1f);
    }

    [Fact]
    public void A_row_of_steps_lights_all_up_to_the_chosen_one_and_stops_at_its_ends()
    {
        var row = new SceneObject("row", ui: true).Add<GUIDifficultySetting>();
        row.list = new SceneObject("list", row.Owner);
        row.left = new SceneObject("left", row.Owner, ui: true).Add<Button>();
        row.right = new SceneObject("right", row.Owner, ui: true).Add<Button>();
        var marks = Enumerable.Range(0, 3).Select(_ => new SceneObject("Selected", new SceneObject("ball", new SceneObject("step", row.list)))).ToList();
        List<int> told = [];
        row.Initialized(7, told.Add);
        row.right.onClick.Invoke();
        row.left.onClick.Invoke();
        Assert.Equal([2, 1], told);
        Assert.Equal([true, true, false], marks.Select(static mark => mark.ActiveSelf));
    }

    private static AutoChangeFont Labelled(FontStyle style)
    {
        var label = new SceneObject("label", ui: true);
        label.Add<Label>().style = style;
        return label.Add<AutoChangeFont>();
    }
}
