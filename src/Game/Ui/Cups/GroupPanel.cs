/*
 * Lists a drawn group's teams, one row per team id, and highlights the user's.
 */
namespace HV;

/// <summary>The teams that were drawn into one group.</summary>
public sealed class GroupPanel : Component
{
    public Label groupname = null!;
    public SceneObject rows = null!;

    public void Show(FACup cup, int group)
    {
        groupname.text = CompetitionLook.GroupName(group);
        ListRows.Fill<TeamRow, int>(rows, cup.CupProto.groups[group], (row, id) =>
        {
            // While the cup has no user team the id is null, equals no team's id, and no row is
            // marked.
            var isUsers = id == cup.UserTeamData?.id;
            row.Show(cup.TeamDataManager.GetTeamDataById(id)!, isUsers);
            row.Get<GUICommonListItem>()!.Select(isUsers);
        });
    }
}
