/*
 * Lists the teams of one competition with logo, name and short name, all editable. The competition
 * comes from the last career at first, later from the chooser or from the match manager given to
 * Select. initializeDatas only swaps the data; Select and the chooser then redraw through
 * UpdateFromTop, while the constructor leaves drawing to Show.
 */
namespace HV;

/// <summary>The editor's page of the teams of one competition.</summary>
internal sealed class TeamContext : ContextUpdater
{
    private List<TeamsData> datas = [];

    public TeamContext(Win_Editor win, EditorPage root, Toggle toggle) : base(win, root, toggle) => initializeDatas(GetLastEvent());

    /// <summary>The competition's name may have been edited meanwhile.</summary>
    private object? Competition { get; set; }

    public override void Updater()
    {
        if (Competition != null) root.eventName.text = EditorEvents.TextOf(Competition);
        UpdateList(datas, updateItem);
    }

    public void Select(TeamsData team, IMatchManager? matchManager)
    {
        // A league or cup brings its whole field of teams; another manager gives the two sides of
        // each of its matches, and null gives an empty list.
        if (matchManager is League league) initializeDatas(league.leagueProto);
        else if (matchManager is FACup cup) initializeDatas(cup.CupProto.rules);
        else datas = [.. (matchManager?.Matchs ?? []).SelectMany(static match => (TeamsData[])[match.homeTeam, match.awayTeam])];
        // The selected team must be listed even if the competition lacks it, so it is put on top;
        // without a match manager it is the only row.
        if (!datas.Exists(listed => listed.id == team.id)) datas.Insert(0, team);
        UpdateFromTop();
    }

    protected override IEnumerable<EditableData> Listed() => datas.SelectMany(static team => (EditableData[])[team.flag, team.TeamName, team.TeamNameAbbr]);

    protected override WindowBase FillChooser() => win.win_CommonChooseEvent.Fill(competition =>
    {
        initializeDatas(competition);
        UpdateFromTop();
    }, Win_CommonChooseEvent.GetLeagueEvents());

    private void initializeDatas(object competition)
    {
        Competition = competition;
        datas = EditorEvents.TeamsOf(competition);
    }

    private void updateItem(EditorItem item, TeamsData team)
    {
        HandlePicture(item, "edit_logo_team", EditedTextures.Badges.Room, team.flag.Save,
            () => TeamAvatarHelper.MakeTeamLogo(item.icon!, team, isHome: true, item.Room));
        HandleEditableText(item.NameBg!, team.TeamName, "team");
        HandleEditableText(item.NameAbbrBg!, team.TeamNameAbbr, "team");
    }
}
