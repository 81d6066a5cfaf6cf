using static HV.CupRules;

namespace HV;

public sealed partial class FACup
{
    /// <summary>The texts of the rounds are numbered so that the final has this one.</summary>
    private const int FinalText = 3;

    public string Name => RegionalLeague == null ? CupProto.Name : Rules.NameWithoutYear;

    public string RoundName(int round)
    {
        if (round == -1) round = Round;
        if (round <= CupProto.GroupStageRound) return Numbered(round);
        CupProto.GetKnockoutStepByRound(round, out var isLast, out var format);
        if (format == KnockoutFormat.BO1) return TieName(round);
        var leg = Text(isLast ? "leg_2" : "leg_1");
        return round >= CupProto.FirstFinalRound ? $"{TieName(round)}({leg})" : $"{TieName(round)} {leg}";
    }

    /// <summary>That of a knock-out round, whichever of its two matches is meant.</summary>
    public string TieName(int round)
    {
        var step = CupProto.GetKnockoutStepByRound(round, out _, out _);
        return Text(round >= CupProto.FirstFinalRound && PlaysForThirdPlace ? "3rd_place" : $"cup_round{step - CupProto.KnockoutStep + FinalText}");
    }

    /// <summary>The user's group while the groups are played, else nothing.</summary>
    public string GroupName()
    {
        if (!Rules.HasGroup || Round > CupProto.GroupStageRound) return "";
        var group = Array.FindIndex(CupProto.groups, teams => teams.Contains(archive.Data.UserTeamId));
        return group < 0 ? "" : Text($"group_name_{group}");
    }

    private static string Text(string id) => StringLoader.Instance.GetString(id);
    private static string Numbered(int round) => StringLoader.Instance.GetString("round", round);
}
