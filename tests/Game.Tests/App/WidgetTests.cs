/*
 * Checks two small widgets in a headless host: the font that a label gets when the language
 * changes, and the way a stripped scroll view slows down. Both work on scene objects built by
 * hand, without a window around them.
 */
using static HV.LanguageSetting;

namespace Game.Tests;

public sealed class WidgetTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Each_label_gets_the_font_of_its_own_style_and_keeps_it_where_a_language_has_none()
    {
        var upright = Labelled(FontStyle.Normal);
        var slanted = Labelled(FontStyle.Italic);
        // Russian comes first and takes the slanted font away, so the later languages have to
        // bring it back.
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
        // Sixty frames make one second, in which 1000 has to fall to 500 without any dragging.
        host.Run(60);
        Assert.Equal(500, scroll.Velocity.Y, 1f);
    }

    private static AutoChangeFont Labelled(FontStyle style)
    {
        var label = new SceneObject("label", ui: true);
        label.Add<Label>().style = style;
        return label.Add<AutoChangeFont>();
    }
}
