using static HV.LanguageSetting;

namespace Game.Tests.Ui;

public sealed class LanguageTests
{
    private static readonly string[] Counted = ["Posession", "Goal", "Freekick", "Corner", "Foul", "Pass"];

    private readonly SortedSet<string> cut = [];

    /// <summary>Whatever the language, every text finds a form in which nothing of it is missing.</summary>
    [Fact]
    public void No_text_of_a_window_is_cut_off()
    {
        using var game = new StartedGame();
        foreach (var language in Enum.GetValues<eLanguage>().Where(static l => l < eLanguage.TOTAL_COUNT))
        {
            SetLanguage(language);
            StringLoader.Instance.RefreshAllString();
            Look(game.Host, game.Host.Widget("MainView"));
            foreach (var question in (string[])["quit_tip", "later_tip"])
                Look(game.Host, Open<Win_Confirm>(WindowID.Win_Confirm, new Action(static () => { })).Fill(question, "ok", "cancel"));
            Look(game.Host, Open<Win_Explain>(WindowID.Win_Explain).Fill("edit_explain", static _ => { }, "download_template"));
            Look(game.Host, Open<Win_Rating>(WindowID.Win_Rating));
            Look(game.Host, Open<Win_Teaching>(WindowID.Win_Teaching));
            Look(game.Host, Open<Win_ControllerConfig>("UI/Windows/Win_ControllerConfig"), "attack", "defence");
            Look(game.Host, Open<Win_Setting>(WindowID.Win_Setting), "tabs/display", "tabs/match", "tabs/controls");
            LookBeforeMatch(game.Host);
        }
        Assert.True(cut.Count == 0, string.Join("\n", cut));
    }

    [Theory]
    [InlineData("en-US", false)]
    [InlineData("ar", true)]
    [InlineData("fa", true)]
    public void Rows_begin_where_the_language_does(string tag, bool right)
    {
        using var game = new StartedGame(tag);
        Open<Win_Setting>(WindowID.Win_Setting);
        game.Host.Run(2);
        var (name, value) = (game.Host.Widget("Win_Setting/matchDurationOption/Text"), game.Host.Widget("Win_Setting/matchDurationOption/value"));
        Assert.Equal(right, name.Transform.World.Translation.X > value.Transform.World.Translation.X);
    }

    private void LookBeforeMatch(TestHost host)
    {
        var friendlies = FriendlyMatchManager.Instance;
        friendlies.CreateDefaultCup();
        var match = friendlies.GetNextMatch()!;
        Look(host, Open<Win_Prematch>(WindowID.Win_Prematch).Fill(match));
        Look(host, Open<Win_Formation>(WindowID.Win_Formation).Fill(null, match.homeTeam, match.awayTeam, true, true).ShowContinueBtn().ShowBackBtn(null));
        Look(host, Open<Win_ChooseLeagueClub>(WindowID.Win_Choose_LeagueClub, friendlies).ExcludeTeam(match.homeId).SelectTeam(match.awayId, friendlies));
        var scorer = new Win_Statistics.GoalInfo(match.homeTeam.Players[9], 120);
        Look(host, Open<Win_Statistics>(WindowID.Win_Statistics)
            .Fill([.. Counted.Select(static name => new Win_Statistics.MatchStatistics(name, 100, 0))], match, [12, 10], [scorer], []).ShowWithEndMatch().ShowAgainBtn(friendlies));
    }

    private static T Open<T>(string id, object? parameter = null) where T : WindowBase => ViewManager.Instance.OpenWindow<T>(id, parameter: parameter)!;

    private void Look(TestHost host, WindowBase window, params string[] tabs)
    {
        host.Run(2);
        Look(host, window.Owner);
        foreach (var tab in tabs)
        {
            window.Owner.FindDeep(tab.Split('/')[^1])!.Get<Toggle>()!.isOn = true;
            Look(host, window.Owner);
        }
        window.Close();
        host.Run(20);
    }

    private void Look(TestHost host, SceneObject root)
    {
        host.Run(2);
        foreach (var label in root.GetAll<Label>())
            if (label.Owner.Active && label.IsCut) cut.Add($"{language} {label.Owner.Path}: {label.text}");
    }
}
