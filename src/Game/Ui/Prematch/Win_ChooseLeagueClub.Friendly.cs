namespace HV;

public sealed partial class Win_ChooseLeagueClub
{
    private static readonly string[] Kinds = ["national_teams", "clubs", "women_teams"];

    /// <summary>The place of the hint that tells which keys turn the groups.</summary>
    private const int GroupKeys = 1;

    private TeamGroups groups = null!;
    private int idx;

    /// <summary>Steps to the next or previous country or continent.</summary>
    public void StepGroup(int way)
    {
        if (drop.value + way >= 0 && drop.value + way < drop.options.Count) drop.value += way;
    }

    private void InitFriendly(List<int> teams, int selected)
    {
        // a team can't play against itself
        groups = new TeamGroups(teams.Except(m_excludeTeam).Append(selected).Distinct().Select(TeamOf));
        var (kind, name) = TeamGroups.PlaceOf(TeamOf(selected));
        title.Show(Kinds.Select(static id => StringLoader.Instance.GetString(id)), kind);
        title.onChange.Add(next => UpdateTitle(next, 0, null));
        drop.PictureOf = PictureOf;
        drop.onChange.Add(next => UpdateTitle(idx, next, null));
        UpdateTitle(kind, groups[kind].ToList().FindIndex(group => group.Name == name), selected);
    }

    /// <summary>Shows a group of a kind of teams.</summary>
    /// <param name="chosen">By default its first team.</param>
    private void UpdateTitle(int kind, int group, int? chosen)
    {
        idx = kind;
        var groupedBy = kind == TeamGroups.Clubs ? "country" : "region";
        about.SetString(groupedBy);
        hints.SetText(GroupKeys, groupedBy);
        drop.PlainPictures = kind != TeamGroups.Clubs;
        drop.Show(groups[kind].Select(NameOf), group);
        var teams = groups[kind][group].Teams;
        InitializeList(teams, chosen ?? teams[0]);
    }

    private string NameOf(TeamGroup group) => StringLoader.Instance.GetString(idx == TeamGroups.Clubs ? "Str_National_" + group.Name : group.Name);

    private Sprite? PictureOf(int group) => idx == TeamGroups.Clubs
        ? TeamsProto.GetNationIcon(groups[idx][group].Name)
        : ResourcesManager.Instance.GetSprite(Const.SpriteAtlas2DTextureNew, groups[idx][group].Name);
}
