namespace HV;

/// <summary>The tab of a competition that the user plays this season.</summary>
public sealed class CompetitionTab : Component
{
    public Toggle toggle = null!;
    public Image Image = null!;
    public Label Text = null!;

    /// <summary>The league, then the cups that the user's club takes part in.</summary>
    internal static List<IMatchManager> CompetitionsOf(FixtureListData level) =>
        [level.league, .. level.fACups.Where(cup => cup.archive.Data.UserTeamId >= 1 && level.CheckCupQualification(cup, level.seasonInfo.UserTeam!))];

    /// <summary>Makes a tab for each competition and chooses the first.</summary>
    internal static void ShowAll(SceneObject toggles, List<IMatchManager> competitions, Action<int> show)
    {
        ListRows.Fill<CompetitionTab, IMatchManager>(toggles, competitions, (tab, competition) => tab.Show(competition, show));
        toggles.Children[0].Get<Toggle>()!.isOn = true;
    }

    private void Show(IMatchManager competition, Action<int> show)
    {
        CompetitionLook.ShowLogo(Image, CompetitionLook.LogoOf(competition));
        Text.text = competition.Name;
        toggle.SetQuiet(false);
        toggle.onChange.Clear();
        toggle.onChange.Add(on =>
        {
            if (on) show(Owner.SiblingIndex);
        });
    }
}
