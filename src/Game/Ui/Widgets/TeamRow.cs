namespace HV;

/// <summary>A team by its badge and name, marked when it is the user's.</summary>
public sealed class TeamRow : Component
{
    public GUITeamIcon icon = null!;
    public Label teamName = null!;
    public SceneObject user_flag = null!;

    public void Show(TeamsData team, bool isUsers)
    {
        icon.Fill(team, isHome: true, opp: -1);
        teamName.text = team.RealName;
        user_flag.SetActive(isUsers);
    }
}
