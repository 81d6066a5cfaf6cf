/*
 * Shows the four kit pictures of one team and lets the user replace each. Select swaps the team
 * and its pictures together, then redraws if the page is active; the constructor, the chooser and
 * the editor window all go through it. A picture's place in the list decides its label, its kit id
 * and whether it is a goalkeeper's, so the list must keep the order of Names.
 */
using Schema.Rules;

namespace HV;

/// <summary>The editor's page of a team's four kits.</summary>
internal sealed class JerseyContext : ContextUpdater
{
    private static readonly string[] Names = ["HOME", "AWAY", "GK-HOME", "GK-AWAY"];

    private List<EditableTexture2d> datas = [];
    private TeamsData _team = null!;

    public JerseyContext(Win_Editor win, EditorPage root, Toggle toggle) : base(win, root, toggle) => Select(GetLastTeam());

    public override void Updater() => UpdateList(datas, updateItem);

    public void Select(TeamsData team)
    {
        _team = team;
        datas = [team.jerseyInfo.Home, team.jerseyInfo.Away, team.jerseyInfo.HomeGK, team.jerseyInfo.AwayGK];
        root.eventName.text = team.RealName;
        UpdateFromTop();
    }

    protected override IEnumerable<EditableData> Listed() => datas;
    protected override WindowBase FillChooser() => win.win_CommonChooseTeam.Fill(Select, Win_CommonChooseEvent.GetAllEvents());

    private void updateItem(EditorItem item, EditableTexture2d picture)
    {
        // Place 2 is even and above 1, so it is drawn as the home goalkeeper's kit, "GK-HOME";
        // place 1 is the away kit of the field players.
        var place = datas.IndexOf(picture);
        var kit = place % 2 == 0 ? KitIds.Home(_team.id) : KitIds.Away(_team.id);
        item.kitName!.SetString(Names[place]);
        HandlePicture(item, "edit_jersey", EditedTextures.Kits.Room, picture.Save,
            () => TeamAvatarHelper.MakeTeamLogo(item.iconBg, kit, _team, isGK: place > 1, item.Room));
    }
}
