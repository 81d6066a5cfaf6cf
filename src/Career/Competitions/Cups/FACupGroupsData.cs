using static HV.CupRules;

namespace HV;

/// <summary>One edition of a cup: its groups and hosts, and the rounds that follow from them.</summary>
public sealed class FACupGroupsData
{
    public const string WorldCup = "worldCup", WomenWorldCup = "worldCup_W";

    private const int FirstGroupColumn = 3, HostColumn = 11, PreliminaryTeams = 4, SeededTeams = 2;

    /// <summary>Mostly its year.</summary>
    public int id { get; private init; }

    public string type { get; private init; } = "";
    public CupRules rules { get; private set; } = null!;

    /// <summary>Team ids. A cup without groups has one list.</summary>
    public int[][] groups { get; private set; } = [];

    /// <summary>The teams that enter a club world cup at its semi-finals; no other cup has any.</summary>
    public int[] promotionTeams { get; private set; } = [];

    public string[]? Host { get; private init; }
    public ConfigVariantID VariantID { get; private set; }

    /// <summary>The formats of the rules, their keys moved to the steps of this edition.</summary>
    public List<HVKeyValuePair<int, KnockoutFormat>> knockoutFormat { get; private set; } = [];

    /// <summary>Early rounds that the rules are written for and this edition is too small to have.</summary>
    public int SkipedKnockoutRound { get; private set; }

    public int[] this[int index] => groups[index];
    public int numOfTeamsPerGroup => groups[0].Length;
    public int Capacity => numOfTeamsPerGroup * groups.Length;
    public string Name => rules.name.isCustomName ? rules.name.Value : StringLoader.Instance.GetString($"{type}_{id}");

    public int GroupStageRound =>
        IsClubWorldCup ? 1 : !rules.HasGroup ? 0 : (numOfTeamsPerGroup - 1) * (rules.groupFormat == LeagueProto.MatchFormat.RoundRobin ? 1 : 2);

    public int GroupStageMatchsCount => GroupStageRound * (numOfTeamsPerGroup / 2) * groups.Length;

    /// <summary>The number of knock-out steps; the last is the final.</summary>
    public int KnockoutStep => rules.HasGroup && !IsClubWorldCup
        ? int.Log2(numOfTeamsPerGroup * rules.numberOfGroups / 2) + (rules.progressedRules == ProgressedRules.TOP_TWO ? 0 : 1)
        : int.Log2(numOfTeamsPerGroup);

    public int KnockoutRound => RoundsOfSteps(knockoutFormat, KnockoutStep - 1) + Rounds(rules.finalFormat);
    public int MaxRound => GroupStageRound + KnockoutRound;

    internal bool IsClubWorldCup => rules.detailType == DetailType.ClubWorldCup;
    public int FirstFinalRound => MaxRound - Rounds(rules.finalFormat) + 1;

    /// <summary>The rules must be loaded before.</summary>
    public static List<FACupGroupsData> LoadFromFile() => DefinitionTable.Read("gamedata/WorldCupGroups.csv", skipHeadline: true, Deserialization);

    public static FACupGroupsData Deserialization(List<string> row) =>
        Deserialization(row, AllCups.GetValueOrDefault(row[2]) ?? throw new InvalidDataException($"unknown rules '{row[2]}'"));

    public static int[] ParseTeams(string text) => DefinitionTable.Teams(text);

    /// <summary>A copy whose teams can be changed.</summary>
    public FACupGroupsData Clone()
    {
        var copy = (FACupGroupsData)MemberwiseClone();
        copy.groups = [.. groups.Select(static group => group.ToArray())];
        copy.promotionTeams = [.. promotionTeams];
        copy.knockoutFormat = [.. knockoutFormat];
        return copy;
    }

    public FACupGroupsData CreateVariant(ConfigVariantID variantID)
    {
        var variant = Clone();
        variant.ReloadRules(FACupManager.Instance.GetRulesVariant(rules.type, variantID));
        variant.VariantID = variantID;
        return variant;
    }

    /// <summary>The keys of the formats count back from the final, however many steps the edition has.</summary>
    public void ReloadRules(CupRules rules)
    {
        this.rules = rules;
        var shift = rules.TargetKnockoutRoundNum > 0 ? KnockoutStep - rules.TargetKnockoutRoundNum : 0;
        SkipedKnockoutRound = RoundsOfSteps(rules.knockoutFormat, -shift);
        knockoutFormat = rules.knockoutFormat.ConvertAll(step => step with { key = step.key + shift });
    }

    /// <returns>The step, counted from 1; -1 in the group stage.</returns>
    public int GetKnockoutStepByRound(int round, out bool isLastSubRound, out KnockoutFormat StepFormat)
    {
        isLastSubRound = true;
        StepFormat = KnockoutFormat.BO1;
        var knockoutRound = round - GroupStageRound;
        if (knockoutRound < 1) return -1;
        for (var step = 1; step < KnockoutStep; step++)
        {
            var last = RoundsOfSteps(knockoutFormat, step);
            if (last < knockoutRound || FormatOf(knockoutFormat, step) is not { } format) continue;
            isLastSubRound = last == knockoutRound;
            StepFormat = format;
            return step;
        }
        isLastSubRound = knockoutRound == KnockoutRound;
        StepFormat = rules.finalFormat;
        return KnockoutStep;
    }

    internal static FACupGroupsData Deserialization(List<string> row, CupRules rules)
    {
        var edition = new FACupGroupsData
        {
            id = IntUS.Parse(row[0]),
            type = row[1],
            groups = [.. Enumerable.Range(FirstGroupColumn, rules.numberOfGroups).Select(column => ParseTeams(row[column]))],
            Host = row[HostColumn].Length > 0 ? row[HostColumn].Split(',') : null,
        };
        if (edition.groups.Any(group => group.Length < 2 || group.Length != edition.numOfTeamsPerGroup)) throw new InvalidDataException("too few teams");
        if (rules.detailType == DetailType.ClubWorldCup) edition.SetSeededApart();
        edition.ReloadRules(rules);
        return edition;
    }

    private void SetSeededApart()
    {
        if (numOfTeamsPerGroup != PreliminaryTeams + SeededTeams) throw new InvalidDataException($"a club world cup has {numOfTeamsPerGroup} teams, not six");
        promotionTeams = groups[0][PreliminaryTeams..];
        groups[0] = groups[0][..PreliminaryTeams];
    }

    private static KnockoutFormat? FormatOf(List<HVKeyValuePair<int, KnockoutFormat>> formats, int step) => formats.Find(format => format.key >= step)?.value;

    private static int RoundsOfSteps(List<HVKeyValuePair<int, KnockoutFormat>> formats, int steps) =>
        Enumerable.Range(1, Math.Max(steps, 0)).Sum(step => FormatOf(formats, step) is { } format ? Rounds(format) : 0);

    private static int Rounds(KnockoutFormat format) => format == KnockoutFormat.BO2 ? 2 : 1;
}
