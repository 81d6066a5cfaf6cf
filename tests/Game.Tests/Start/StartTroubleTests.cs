namespace Game.Tests.Start;

/// <summary>What the user sees when the disk does not do what it should.</summary>
public sealed class StartTroubleTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();
    private readonly IReadOnlyList<string> content = ContentFiles.Roots;

    private static string Saves => Path.Combine(Device.DataFolder, "save");

    public void Dispose()
    {
        if (ContentFiles.Roots != content) ContentFiles.Roots = content;
        host.Dispose();
    }

    [Fact]
    public void A_save_folder_that_cannot_be_made_stops_the_start_with_the_reason()
    {
        File.WriteAllText(Saves, "in the way");
        GameStart.Begin();
        host.Run(30);
        Assert.Contains(Saves, host.TextOf("failure/reason"));
        Assert.Equal("btnQuit", Focus.Current?.Owner.Name);
        Assert.Equal("The game can't start.", host.TextOf("failure/title"));
        host.Hover("failure/btnQuit");
        host.Expect("can't be loaded");
    }

    [Fact]
    public void Saves_that_fail_are_told_once_and_tried_again_also_without_a_folder_for_packets()
    {
        File.WriteAllText(Path.Combine(Device.DataFolder, "ExternalData"), "in the way");
        var obstacle = Directory.CreateDirectory(Path.Combine(Saves, "player2.dat.tmp"));
        GameStart.Begin();
        ExpectNotice("save_failed");
        RunAndSave(120);
        Assert.Equal(0, ViewManager.Instance.WindowCount);

        obstacle.Delete();
        RunAndSave(120);
        Assert.True(File.Exists(Path.Combine(Saves, "player2.dat")));
        host.Expect("could not be saved");
    }

    [Fact]
    public void A_save_without_a_sound_copy_is_told()
    {
        Directory.CreateDirectory(Saves);
        File.WriteAllText(Path.Combine(Saves, "player2.dat"), "x");
        GameStart.Begin();
        ExpectNotice("save_lost");
        host.Expect("is damaged");
    }

    [Fact]
    public void The_menu_outlives_a_dump_without_a_team()
    {
        GameStart.Begin();
        host.Until(static () => Halvorine.GameReady);
        host.Run(10);
        Assert.True(PlayerSetting.LoadDump("{}", DumpType.DumpAll));
        host.Widget("MainView").Get<MainView>()!.Refresh();
    }

    [Fact]
    public void A_missing_stadium_is_told_and_the_menu_can_be_used_again()
    {
        WithoutScene("Assets/stadium_demo/stadium_demo", static () =>
        {
            FriendlyMatchManager.Instance.CreateDefaultCup();
            var match = TestSample.matchData = FriendlyMatchManager.Instance.GetNextMatch()!;
            Win_Prematch.Open(match, closeOther: true);
            ViewManager.Instance.GetWindow<Win_Prematch>(WindowID.Win_Prematch)!.StartMatch(match);
        });
        ExpectNotice("stadium_missing");
        host.Run(30);
        host.Click("MainView/btnSetting");
        Assert.Equal(WindowID.Win_Setting, ViewManager.Instance.CurrentWindowId);
        host.Expect("stadium_demo");
    }

    [Fact]
    public void Without_the_scene_of_the_prize_the_way_leads_on_to_the_lobby()
    {
        var arrived = false;
        WithoutScene("Assets/" + ScenePath.prizeTimeline, () =>
        {
            SceneHelper.TimelineBeforeMainMenu.Add(ScenePath.prizeTimeline);
            SceneHelper.BackToMain(() => arrived = true);
        });
        host.Until(() => arrived && !ViewManager.Instance.IsWindowOpen(WindowID.Win_Fade));
        Assert.Equal("Lobby", Scenes.Active?.Name);
        host.Expect("prize");
    }

    /// <summary>Starts the game, empties the files of all scenes whose path begins like this, and acts.</summary>
    private void WithoutScene(string path, Action act)
    {
        GameStart.Begin();
        host.Until(static () => Halvorine.GameReady);
        host.Run(30);
        var overlay = Path.Combine(Device.DataFolder, "content");
        foreach (var scene in ContentFiles.Paths.Where(asset => asset.StartsWith(path, StringComparison.Ordinal) && asset.EndsWith(".xml")))
        {
            var file = new FileInfo(Path.Combine(overlay, scene));
            file.Directory!.Create();
            file.Create().Dispose();
        }
        ContentFiles.Roots = [overlay, .. content];
        act();
    }

    private void ExpectNotice(string text)
    {
        host.Until(static () => SaveWriter.Finish(TimeSpan.FromMinutes(2)) && ViewManager.Instance.CurrentWindowId == WindowID.Win_Confirm);
        host.Run(30);
        Assert.Equal(StringLoader.Instance[text], host.TextOf("Win_Confirm/message"));
        host.Click("Win_Confirm/btnOk");
    }

    private void RunAndSave(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            host.Run(1);
            SaveWriter.Finish(TimeSpan.FromMinutes(2));
        }
    }
}
