using Support.Competitions;

namespace Game.Tests.Ui;

/// <summary>Neither a double click nor closing the game costs the user a step of a chain of windows.</summary>
public sealed class InterruptedChainTests : IDisposable
{
    private const int MostWindows = 30;
    private static readonly (int, int) Win = (3, 0);

    /// <summary>Nothing else tells what these windows tell.</summary>
    private static readonly string[] Untold =
    [
        "Win_MatchBonus", "Win_SeasonBonus", "Win_CompetitionResult", "Win_Relegation", "Win_PlayerRetire", "Win_NewSeasonBonus",
    ];

    private readonly DirectoryInfo folders = Directory.CreateTempSubdirectory("halvorine-chains-");
    private StartedGame game;

    public InterruptedChainTests() => game = new StartedGame(folder: Folder("played"));

    private static ViewManager Views => ViewManager.Instance;
    private static string Top => Path.GetFileName(Views.CurrentWindowId);
    private static RegionalLeague Career => RegionalLeagueManager.Instance.LastPlayed!;

    public void Dispose()
    {
        Stop();
        folders.Delete(recursive: true);
    }

    [Theory]
    [InlineData("Cup", false, "Choose_League ChooseYears Choose_LeagueClub CupGroup Prematch Formation")]
    [InlineData("League", false, "Choose_League Choose_LeagueClub ShowCups SeasonInfo Season MatchResults Prematch")]
    [InlineData("masterLeague", false, "Choose_League ChooseMasterLeagueClub NewSeasonPlayerList NewSeasonBonus NewSeasonTip SeasonInfo MasterLeague")]
    [InlineData("masterLeague", true, "Choose_League ChooseMasterLeagueClub NewSeasonPlayerList NewSeasonBonus NewSeasonTip SeasonInfo MasterLeague")]
    public void Two_quick_presses_lead_one_window_on(string mode, bool byKey, string windows)
    {
        var button = game.Host.Widget($"MainView/{mode}");
        foreach (var window in windows.Split(' '))
        {
            if (byKey) PressTwice(button);
            else game.Host.DoubleClick(button);
            game.Host.Run(10, .1f);
            Assert.Equal($"Win_{window}", Top);
            button = window == "ChooseYears" ? game.Host.Widget("Win_ChooseYears/edition") : MainButton();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_career_that_is_closed_in_any_window_after_its_last_match_reaches_the_same_new_season(bool isMaster)
    {
        var career = isMaster ? Careers.Master() : Careers.Club();
        while (!IsLastFixture(career))
        {
            career.PlayToday(Win);
            Assert.True(career.NextDay());
        }
        career.Today().RememberAsLastPlayed();
        career.OnMatchExit(career.Whistle(Win).GetFakeMatchSettlementData(), isFake: false, inGame: false);
        List<(string Save, string Window)> saves = [];
        var reached = GoOnToNewSeason(() => saves.Add((KeepSave(), Top)));
        Assert.True(saves.Count >= 4);

        foreach (var (save, window) in saves)
        {
            Restart(save);
            game.Host.Click("MainView/btnContinue");
            List<string> seen = [];
            Assert.Equal((save, reached), (save, GoOnToNewSeason(() => seen.Add(Top))));
            if (Untold.Contains(window)) Assert.Contains(window, seen);
        }
    }

    [Theory]
    [InlineData(3, 0)]
    [InlineData(0, 1)]
    public void A_cup_that_is_closed_in_any_window_after_its_final_gives_one_title_at_most_and_tells_its_end_once(int goals, int against)
    {
        var cup = Cups.Begin(wins: 6);
        Win_EventEntryMenu.ContinueCup(cup);
        Views.CloseAllWindow();
        var final = cup.Whistle((goals, against));
        List<(string Save, bool IsTold)> saves = [(KeepSave(), false)];
        final.OnMatchFakeExit(final.GetFakeMatchSettlementData());
        for (var isTold = false; Views.WindowCount > 0 && saves.Count < MostWindows; LeadOn())
        {
            saves.Add((KeepSave(), isTold));
            isTold |= Top == "Win_CompetitionResult";
        }
        saves.Add((KeepSave(), true));
        Assert.True(saves.Count > 5);

        foreach (var (save, isTold) in saves)
        {
            // before he goes on he closes the game once more
            Restart(save);
            Restart(save);
            var titles = HonorArchive.GetHonorsByType("worldCup")?.Count ?? 0;
            Assert.Equal((save, goals > against ? 1 : 0, 0), (save, titles, FACupManager.Instance.singleCupMode.Count));
            game.Host.Click("MainView/btnContinue");
            Assert.Equal((save, isTold ? "Win_Prematch" : "Win_CompetitionResult"), (save, Top));
            if (isTold) continue;
            Assert.Equal(goals > against, Views.GetWindow<Win_CompetitionResult>(WindowID.Win_CompetitionResult)!.winText.Owner.ActiveSelf);
            game.Host.Run(7, .1f);
            Restart(save);
            game.Host.Click("MainView/btnContinue");
            Assert.Equal((save, "Win_CompetitionResult"), (save, Top));
            LeadOn();
            game.Host.Run(7, .1f);
            Restart(save);
            Assert.True(FACupManager.Instance.UntoldCup == null, save);
        }
    }

    private void PressTwice(SceneObject button)
    {
        Focus.Current = button.Get<Selectable>();
        game.Host.Key(Keys.Enter);
        game.Host.Run(7);
        game.Host.Key(Keys.Enter);
    }

    private static SceneObject MainButton() =>
        Views.GetCurrentWindow()!.Owner.GetAll<Button>(inactive: false).Single(static button => button.primary).Owner;

    /// <summary>The league's last round, with no cup match after it.</summary>
    private static bool IsLastFixture(RegionalLeague career) =>
        career.Today() is LeagueMatch match && match.round == match.MatchManager.MaxRound && career.Calendar().fACups.All(IsOver);

    private static bool IsOver(FACup cup) => cup.UserTeamData == null || cup.IsFinish();

    /// <summary>Answers with what the old season has left him with.</summary>
    private string GoOnToNewSeason(Action inEachWindow)
    {
        for (var windows = 0; Views.GetCurrentWindow() is not CareerHub || Career.GetSeasonCount() == 0; windows++)
        {
            Assert.True(windows < MostWindows, $"{Top} leads nowhere.");
            inEachWindow();
            LeadOn();
        }
        Assert.True(((CareerHub)Views.GetCurrentWindow()!).BtnPlay.Usable);
        var titles = PlayerSetting.setting.Localdata.CompetitionsHonor.Keys.Order();
        return $"{Career.SeasonYear} {Career.Calendar().Name} {Career.FinancialArchive?.Coin} {string.Join(' ', titles)}";
    }

    private void LeadOn()
    {
        game.Host.Run(5, .1f);
        var window = Views.GetCurrentWindow();
        if (window is Win_Rating) window.Close();
        else game.Host.Click(MainButton());
        game.Host.Until(() => Views.GetCurrentWindow() != window, maxSeconds: 60, delta: .1f);
        game.Host.Run(5, .1f);
    }

    private string Folder(string name) => Path.Combine(folders.FullName, name);

    /// <summary>What would be on the disk if the game were closed now.</summary>
    private string KeepSave()
    {
        game.Host.Run(7, .1f);
        Assert.True(SaveWriter.Finish(TimeSpan.FromMinutes(2)));
        var name = $"{folders.GetDirectories().Length}_{Top}";
        foreach (var file in Directory.GetFiles(Folder("played"), "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(Folder(name), Path.GetRelativePath(Folder("played"), file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        return name;
    }

    private void Restart(string save)
    {
        Stop();
        game = new StartedGame(folder: Folder(save));
    }

    private void Stop()
    {
        Loop.Reset();
        SaveWriter.Finish(TimeSpan.FromMinutes(2));
        game.Dispose();
    }
}
