using Srv;

namespace HV;

/// <summary>Writes fixtures back into the stored list of their competition.</summary>
public sealed class MatchArchiveHelper(IList<MatchData> matchs)
{
    public IList<MatchData> Matchs { get; } = matchs;

    /// <summary>Goals and assists are the record's own already.</summary>
    public void SaveMatch(int id, CupMatchBase match, LocalArchives storer)
    {
        var stored = Matchs[id];
        (stored.HomeId, stored.AwayId) = (match.homeId, match.awayId);
        (stored.HomeScore, stored.AwayScore) = (match.homeScore, match.awayScore);
        (stored.HomeShootOut, stored.AwayShootOut) = match.shootOut;
        (stored.Round, stored.IsFinished) = (match.round, match.isFinished);
        storer.MarkDirty();
    }
}
