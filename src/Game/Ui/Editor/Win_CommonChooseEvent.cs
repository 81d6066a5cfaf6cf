namespace HV;

/// <summary>A list of competitions inside the data editor, which shows and hides it. A competition is a league's definition or a cup's rules.</summary>
public sealed class Win_CommonChooseEvent : WindowBase
{
    private const string WorldCup = "worldCup";

    /// <summary>Its first child is copied as needed.</summary>
    public SceneObject list = null!;

    public static List<object> GetLeagueEvents() => [.. LeagueManager.Instance.AllProtos];
    public static List<object> GetCupEvents() => [.. FACupManager.Instance.AllRules];
    public static List<object> GetWorldCup() => [.. FACupManager.Instance.AllRules.Where(static cup => cup.type == WorldCup)];

    /// <summary>The world cup, the leagues, the other cups.</summary>
    public static List<object> GetAllEvents()
    {
        var first = GetWorldCup().Take(1).ToList();
        return [.. first, .. GetLeagueEvents(), .. GetCupEvents().Except(first)];
    }

    public Win_CommonChooseEvent Fill(Action<object> onSelect, IReadOnlyList<object> events)
    {
        ListRows.Fill<ChooserItem, object>(list, events, (item, competition) =>
        {
            item.Offer(EditorEvents.TextOf(competition), this, () => onSelect(competition));
            CompetitionLook.ShowLogo(item.icon!, EditorEvents.LogoOf(competition));
        });
        return this;
    }
}
