namespace HV;

/// <summary>The user's substitutions that the engine has not made yet, as he arranges them in the line-up. Players go by database ids.</summary>
public sealed class PlannedChanges(IngameTacticsData data)
{
    /// <summary>Who comes on, by the man on the pitch whom he replaces.</summary>
    private readonly Dictionary<int, int> replacements = [];

    public int Count => replacements.Count;

    /// <summary>He is to leave or to come on.</summary>
    public bool Concerns(int player) => replacements.ContainsKey(player) || replacements.ContainsValue(player);

    /// <summary>He has not played yet, and a change is left.</summary>
    public bool MayComeOn(int player) =>
        data.inGamePlayers.GetValueOrDefault(player) is { switchable: true, benched: true }
        && !replacements.ContainsKey(player)
        && data.UserSubstitutionsCounter + Count < IngameTacticsData.limit;

    /// <summary>The one is to replace the other.</summary>
    public bool IsPair(int leaving, int entering) => replacements.TryGetValue(leaving, out var planned) && planned == entering;

    /// <summary>Replacing a man who was only about to come on counts once.</summary>
    public void Replace(int starter, int substitute)
    {
        var leaving = replacements.Where(pair => pair.Value == starter).Select(static pair => pair.Key).FirstOrDefault(starter);
        replacements[leaving] = substitute;
    }

    /// <summary>Takes a change back; false when these two are no pair.</summary>
    public bool Cancel(int leaving, int entering) => IsPair(leaving, entering) && replacements.Remove(leaving);

    internal void BeginWith(IEnumerable<(int Out, int In)> waiting)
    {
        replacements.Clear();
        foreach (var (leaving, entering) in waiting) replacements[leaving] = entering;
    }

    /// <summary>The changes that turn one eleven into the other: those that were arranged, and the other men in their order.</summary>
    internal List<(int Out, int In)> Between(List<int> onPitch, List<int> wanted)
    {
        var leaving = onPitch.Except(wanted).ToList();
        var entering = wanted.Except(onPitch).ToList();
        List<(int Out, int In)> pairs = [.. from left in leaving from came in entering where IsPair(left, came) select (left, came)];
        return [.. pairs, .. leaving.Except(pairs.Select(static pair => pair.Out)).Zip(entering.Except(pairs.Select(static pair => pair.In)))];
    }
}
