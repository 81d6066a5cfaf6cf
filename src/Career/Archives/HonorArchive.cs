using Google.Protobuf.Collections;
using Srv;

namespace HV;

/// <summary>The titles of the user's teams and the awards of their players.</summary>
public sealed class HonorArchive : LocalDataBase
{
    /// <summary>The lists are made by their first entries, so the start has nothing to prepare.</summary>
    public static void Initialize() { }

    /// <summary>One title of a competition counts for a season of a career, and one for all standalone cups of a kind.</summary>
    /// <param name="career">Null for a standalone cup.</param>
    public static void Record(string id, int team, string seasonName, RegionalLeague? career = null) =>
        Add(Data.CompetitionsHonor, id, new CompetitionsHonorData { Team = team, SeasonName = seasonName }, career);

    public static void RecordPlayer(string id, int team, int player, string seasonName, RegionalLeague? career = null) =>
        Add(Data.PlayerHonor, id, new CompetitionsHonorData { Team = team, Player = player, SeasonName = seasonName }, career);

    /// <summary>Null when there are none.</summary>
    public static IReadOnlyList<CompetitionsHonorData>? GetHonorsByType(string id) => Data.CompetitionsHonor.GetValueOrDefault(id)?.Datas;
    public static IReadOnlyList<CompetitionsHonorData>? GetPlayerHonorsByType(string id) => Data.PlayerHonor.GetValueOrDefault(id)?.Datas;

    /// <summary>In any save: players made in two saves may have the same id.</summary>
    internal static bool IsHonoured(int player) => Data.PlayerHonor.Values.Any(list => list.Datas.Any(honor => honor.Player == player));

    private static void Add(MapField<string, CompetitionsHonorDataList> honors, string id, CompetitionsHonorData honor, RegionalLeague? career)
    {
        (honor.Career, honor.CareerNumber) = (career?.ID ?? "", career?.archive.EndedCareers ?? 0);
        if (!honors.TryGetValue(id, out var list)) honors[id] = list = new CompetitionsHonorDataList();
        if (list.Datas.Any(known => IsSame(known, honor))) return;
        list.Datas.Add(honor);
        MarkDirty();
    }

    /// <summary>A day that is settled again brings its honours again. Those of older saves don't name their career, so their team tells it.</summary>
    private static bool IsSame(CompetitionsHonorData known, CompetitionsHonorData honor) =>
        (known.SeasonName, known.CareerNumber) == (honor.SeasonName, honor.CareerNumber)
        && (known.Career == honor.Career || (known.Career.Length == 0 && known.Team == honor.Team));
}
