using HV;

namespace Bench.Seasons;

/// <summary>The scout's lists of a season, one for each match day.</summary>
internal sealed class OfferReport
{
    private const int OfferSize = 6, YoungUntil = 24;

    private readonly HashSet<int> players = [];
    private int offers, young;

    /// <summary>How many lists were not full.</summary>
    public int Short { get; private set; }

    /// <summary>How many different players were offered.</summary>
    public int Players => players.Count;

    public double Under24 => Math.Round((double)young / Math.Max(offers, 1), 3);

    public void Count(GeneralScoutManager scout)
    {
        var list = scout.GetCurrentPlayers();
        offers += list.Count;
        players.UnionWith(list.Select(static offer => offer.Player.id));
        young += list.Count(static offer => offer.Player.age < YoungUntil);
        if (list.Count < OfferSize) Short++;
    }

    public override string ToString() => $"{Players} players, {Short} short lists, {Under24:P1} under {YoungUntil}";
}
