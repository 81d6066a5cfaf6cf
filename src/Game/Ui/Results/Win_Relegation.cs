/*
 * Shows which teams go up and down between two neighbouring tables and what that means for the
 * user's club. Fill does all the work: it heads the window with the coming season's league, fills
 * both lists, names the two levels by their place in the career, and leads on to the new season's
 * view.
 */
namespace HV;

/// <summary>The teams that change places between the user's old level and his new one.</summary>
public sealed class Win_Relegation : WindowBase
{
    private static readonly Color UsersName = new(.95f, 1, .55f);

    public CompetitionBar top = null!;
    public Button btn_next = null!;
    public SceneObject UpList = null!, DownList = null!;
    public Label outcome = null!, teamName = null!;

    /// <summary>A is the higher level and B the lower; each name has two parts.</summary>
    public StringID leagueA1 = null!;
    public Label leagueA2 = null!, leagueB2 = null!;
    public Image logoA = null!, logoB = null!;

    /// <param name="next">The calendar of the season to come.</param>
    /// <param name="levels">All of the career, from the top.</param>
    public Win_Relegation Fill(
        League higher, League lower, IReadOnlyList<TeamsData> promoted, IReadOnlyList<TeamsData> relegated, FixtureListData next, List<LeagueProto> levels)
    {
        var career = next.seasonInfo;
        top.Show(next.league);
        teamName.text = career.UserTeam!.RealName;
        // Only the promoted list decides: a club that is not in it gets the relegation text, so
        // Fill is meant for a user whose club is in one of the two lists.
        outcome.text = StringLoader.Instance.GetString(promoted.Contains(career.UserTeam) ? "promotion" : "Relegation");
        ShowTeams(UpList, promoted, career.UserTeamId);
        ShowTeams(DownList, relegated, career.UserTeamId);
        ShowLevels(higher.leagueProto, lower.leagueProto, levels);
        btn_next.onClick.Add(Close);
        // Added after Close, so this window is gone before the new season's view opens.
        btn_next.onClick.Add(() => career.Controller.ShowNewSeasonView(next, isOnCreate: false));
        this.PressOnBackKey(btn_next);
        return this;
    }

    /// <summary>
    /// The user's club is found by id. Both colours are set explicitly, so a row that is filled
    /// again does not keep the highlight of an earlier team.
    /// </summary>
    private static void ShowTeams(SceneObject list, IReadOnlyList<TeamsData> teams, int user) =>
        ListRows.Fill<TeamRow, TeamsData>(list, teams, (row, team) =>
        {
            row.Show(team, team.id == user);
            row.teamName.color = team.id == user ? UsersName : Color.White;
        });

    private void ShowLevels(LeagueProto higher, LeagueProto lower, List<LeagueProto> levels)
    {
        var isTop = PlaceOf(higher) == 0;
        // Only the top level writes the first part; for a lower one the label keeps the text it
        // already has.
        if (isTop) leagueA1.SetString("Super");
        leagueA2.text = isTop ? StringLoader.Instance.GetString("Super_League") : LetterOf(higher);
        leagueB2.text = LetterOf(lower);
        CompetitionLook.ShowLogo(logoA, higher.flag);
        CompetitionLook.ShowLogo(logoB, lower.flag);

        // Levels are matched by the original name, not by reference. Both leagues must be in the
        // list: FindIndex gives -1 for a missing one, which has no letter.
        int PlaceOf(LeagueProto level) => levels.FindIndex(other => other.name.OrgValue == level.name.OrgValue);
        // Counts letters from the top: place 1 gives B, place 2 gives C. Place 0 would be A, but
        // as the higher level it is written as the super league instead.
        string LetterOf(LeagueProto level) => $"{(char)('A' + PlaceOf(level))}";
    }
}
