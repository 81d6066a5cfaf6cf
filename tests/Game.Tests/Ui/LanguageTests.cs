using Support.Windows;
using static HV.LanguageSetting;

namespace Game.Tests.Ui;

public sealed class LanguageTests
{
    private readonly SortedSet<string> faults = [];

    /// <summary>Whatever the language, every text is known and finds a form in which nothing of it is missing.</summary>
    [Fact]
    public void No_text_of_a_window_is_unknown_or_cut_off()
    {
        using var game = new StartedGame();
        Log.Filter = LogLevel.Warn;
        Log.Written += NoteUnknownText;
        try
        {
            InEveryLanguage(() => Look(game.Host, game.Host.Widget("MainView")));
            foreach (var sample in WindowSamples.All()) InEveryLanguage(() => Look(game.Host, sample));
        }
        finally
        {
            Log.Written -= NoteUnknownText;
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Theory]
    [InlineData("en-US", false)]
    [InlineData("ar", true)]
    [InlineData("fa", true)]
    public void Rows_begin_where_the_language_does(string tag, bool right)
    {
        using var game = new StartedGame(tag);
        var menu = game.Host.Widget("MainView").Get<MainView>()!;
        menu.inProgressIcon.SetActive(true);
        Assert.Equal(right, menu.spine.Owner.Transform.World.Translation.X > menu.inProgressIcon.Transform.World.Translation.X);
        ViewManager.Instance.OpenWindow(WindowID.Win_Setting);
        game.Host.Run(2);
        var (name, value) = (game.Host.Widget("Win_Setting/matchDurationOption/Text"), game.Host.Widget("Win_Setting/matchDurationOption/value"));
        Assert.Equal(right, name.Transform.World.Translation.X > value.Transform.World.Translation.X);
    }

    [Fact]
    public void In_Arabic_the_parts_of_a_Latin_name_keep_their_order()
    {
        using var game = new StartedGame("ar");
        var text = StringLoader.FixArabic("1. FC Karlsquell");
        var shown = TextLayout.Make(text, new TextStyle(Fonts.Default, 20)).Glyphs.Select(g => text[g.Index]).Where(char.IsAscii);
        Assert.Equal("1. FC Karlsquell", string.Concat(shown));
    }

    [Fact]
    public void No_two_keys_of_a_legend_read_alike()
    {
        using var game = new StartedGame();
        InEveryLanguage(() =>
        {
            foreach (var topic in Enum.GetValues<LegendTopic>())
            {
                var texts = LegendLine.Of(topic).Select(static line => StringLoader.Instance.GetString(line.Text)).ToList();
                if (texts.Distinct().Count() < texts.Count) faults.Add($"{language} {topic}: {string.Join(", ", texts)}");
            }
        });
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>The button that simulates a match tells one too.</summary>
    [Fact]
    public void A_percentage_is_written_as_in_the_texts_of_its_language()
    {
        using var game = new StartedGame();
        var window = WindowSamples.Named("Win_Statistics").Open().Owner;
        InEveryLanguage(() =>
        {
            if (!StringLoader.Instance.GetString("simulate_match").Contains($"+{StringLoader.Instance.Percent(20)}")) faults.Add($"{language}");
        });
        Assert.Empty(faults);
        Assert.Equal("55%", window.FindDeep("list")!.Children[0].Find("home")!.Get<Label>()!.text);
        SetLanguage(eLanguage.FR);
        Assert.Equal("55\u00A0%", StringLoader.Instance.Percent(55));
    }

    private static void InEveryLanguage(Action look)
    {
        foreach (var language in Enum.GetValues<eLanguage>().Where(static l => l < eLanguage.TOTAL_COUNT))
        {
            SetLanguage(language);
            StringLoader.Instance.RefreshAllString();
            look();
        }
    }

    private void NoteUnknownText(LogLevel level, string text)
    {
        if (text.StartsWith("failed load string", StringComparison.Ordinal)) faults.Add(text);
    }

    private void Look(TestHost host, IWindowSample sample)
    {
        var window = sample.Open();
        Look(host, window.Owner);
        foreach (var tab in sample.Tabs)
        {
            window.Owner.FindDeep(tab)!.Get<Toggle>()!.isOn = true;
            Look(host, window.Owner);
        }
        sample.Close(window);
        host.Run(20);
    }

    private void Look(TestHost host, SceneObject root)
    {
        host.Run(2);
        foreach (var label in root.GetAll<Label>())
            if (label.Owner.Active && label.IsCut) faults.Add($"{language} {label.Owner.Path}: {label.text}");
    }
}
