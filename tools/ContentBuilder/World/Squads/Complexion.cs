namespace ContentBuilder.World.Squads;

/// <summary>How tones of skin and colours of hair are spread in a country.</summary>
/// <param name="Group">To which most of its people belong.</param>
/// <param name="Tones">Their shares of light, usual and deep skin.</param>
/// <param name="Hair">Their shares of the hair colours; null for those of the whole group.</param>
internal sealed record Complexion(int Group, int[] Tones, int[]? Hair)
{
    private static readonly int[] TonesOfOthers = [1, 2, 1];

    private static readonly Dictionary<string, Complexion> ByNation = Data.Table("complexions.csv").ToDictionary(static row => row[0], Read);

    public static Complexion Of(Nation nation) => ByNation[nation.Name];

    public int[] TonesOf(int group) => group == Group ? Tones : TonesOfOthers;

    /// <summary>Smaller groups have the country's colours too, unless they are usually darker.</summary>
    public int[] HairOf(int group, int[] usual) => Hair != null && (group == Group || Hair[0] > usual[0]) ? Hair : usual;

    private static Complexion Read(List<string> row)
    {
        var looks = Nation.Named(row[0]).Looks;
        return new(Array.IndexOf(looks, looks.Max()), Shares(row[1]), row[2].Length > 0 ? Shares(row[2]) : null);
    }

    private static int[] Shares(string cell) => [.. cell.Split(' ').Select(int.Parse)];
}
