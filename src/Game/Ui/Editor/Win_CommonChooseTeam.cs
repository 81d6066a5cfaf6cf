namespace HV;

/// <summary>Competitions, and beside them the teams of the chosen one. It lies inside the data editor, which shows and hides it.</summary>
public sealed class Win_CommonChooseTeam : WindowBase
{
    /// <summary>Their first children are copied as needed.</summary>
    public SceneObject list = null!, TeamList = null!;

    private Action<TeamsData> onSelect = null!;

    public Win_CommonChooseTeam Fill(Action<TeamsData> onSelect, IReadOnlyList<object> events)
    {
        this.onSelect = onSelect;
        ListRows.Fill<ChooserItem, object>(list, events, (item, competition) =>
        {
            var toggle = (Toggle)item.Toggle;
            item.Text.text = EditorEvents.TextOf(competition);
            toggle.SetQuiet(competition == events[0]);
            toggle.onChange.Clear();
            toggle.onChange.Add(on =>
            {
                if (on) updateTeamsList(competition);
            });
        });
        list.Rect.AnchoredPosition = Vector2.Zero;
        if (events.Count > 0) updateTeamsList(events[0]);
        return this;
    }

    public void updateTeamsList(object competition)
    {
        TeamList.Rect.AnchoredPosition = Vector2.Zero;
        ListRows.Fill<ChooserItem, TeamsData>(TeamList, EditorEvents.TeamsOf(competition), (item, team) =>
        {
            item.Offer(team.RealName, this, () => onSelect(team));
            TeamAvatarHelper.MakeTeamLogo(item.icon!, team, isHome: true, item.icon!.Owner.Parent!.Rect.Rect);
        });
    }
}
