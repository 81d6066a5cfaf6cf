using Google.Protobuf.Collections;
using Srv;

namespace HV;

/// <summary>The titles of the user's teams and the awards of their players.</summary>
public sealed class HonorArchive : LocalDataBase
{
    /// <summary>The lists are made by their first entries, so the start has nothing to prepare.</summary>
    public static void Initialize() { }

    /// <summary>One title of a competition counts for a season.</summary>
    public static void Record(string id, int team, string seasonName) => Add(Data.CompetitionsHonor, id, team, 0, seasonName);
    public static void RecordPlayer(string id, int team, int player, string seasonName) => Add(Data.PlayerHonor, id, team, player, seasonName);

    /// <summary>Null when there are none.</summary>
    public static IReadOnlyList<CompetitionsHonorData>? GetHonorsByType(string id) => Data.CompetitionsHonor.GetValueOrDefault(id)?.Datas;
    public static IReadOnlyList<CompetitionsHonorData>? GetPlayerHonorsByType(string id) => Data.PlayerHonor.GetValueOrDefault(id)?.Datas;

    /// <summary>In any save: players made in two saves may have the same id.</summary>
    internal static bool IsHonoured(int player) => Data.PlayerHonor.Values.Any(list => list.Datas.Any(honor => honor.Player == player));

    private static void Add(MapField<string, CompetitionsHonorDataList> honors, string id, int team, int player, string seasonName)
    {
        if (!honors.TryGetValue(id, out var list)) honors[id] = list = new CompetitionsHonorDataList();
        if (list.Datas.Any(honor => honor.SeasonName == seasonName)) return;
        list.Datas.Add(new CompetitionsHonorData { Team = team, Player = player, SeasonName = seasonName });
        MarkDirty();
    }
}
