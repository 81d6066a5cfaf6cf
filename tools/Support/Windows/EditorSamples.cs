namespace Support.Windows;

/// <summary>The data editor as the settings open it.</summary>
internal sealed class EditorSample : IWindowSample
{
    public string Window => WindowID.Win_Editor;
    public string[] Tabs => ["t_team"];

    public void Opened(WindowBase window) => ((Win_Editor)window).Layout(enterFromSettings: true);
}

/// <summary>The data editor as the line-up of a master league opens it.</summary>
internal sealed class ClubEditorSample : MasterLeagueSample, IWindowSample
{
    public override string Window => WindowID.Win_Editor;
    public string Name => "Win_Editor.club";
    public string[] Tabs => ["t_jersey", "t_team"];

    public override void Opened(WindowBase window)
    {
        ((Win_Editor)window).Layout(enterFromSettings: false).SelectTeam(Club, Career.GetCurrentFixtureList()!.league);
        window.Get<MasterLeagueThemeHelper>()!.SetTheme(isMaster: true);
    }
}

/// <summary>The data editor with all its tabs and the chooser of a team, which neither of its layouts shows.</summary>
internal sealed class TeamChooserSample : IWindowSample
{
    public string Window => WindowID.Win_Editor;
    public string Name => "Win_Editor.chooser";

    // all but the chooser rests
    public bool HasControls => false;

    public void Opened(WindowBase window)
    {
        var editor = (Win_Editor)window;
        editor.t_jersey.isOn = true;
        editor.jerseyContext.btn_choseEvent.onClick.Invoke();
    }
}
