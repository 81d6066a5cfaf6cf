using Srv;

namespace HV;

/// <summary>Leagues and cups are numbered across all saves.</summary>
internal static class CompetitionNumbers
{
    private static IEnumerable<SeasonData> Careers => LocalArchivesManager.MLArchives.Values
        .Concat(LocalArchivesManager.ClubArchives.Values)
        .Concat(LocalArchivesManager.SimpleClubArchives.Values)
        .Select(static file => file.Data);

    private static IEnumerable<int> Cups => Careers.SelectMany(static career => career.CupDatabases.Keys)
        .Concat(LocalArchivesManager.AllNationalLocalArchives.Select(static file => file.data.GlobalId));

    private static IEnumerable<int> Leagues => Careers.SelectMany(static career => career.LeagueDatabases.Values).Select(static league => league.Lid);

    /// <summary>The file with the counters may be lost while careers survive; no number is given out twice even then.</summary>
    public static void SkipThoseInUse() => LocalArchivesManager.StaticArchive.RaiseCounters(Cups.DefaultIfEmpty().Max(), Leagues.DefaultIfEmpty().Max());

    /// <summary>An interrupted match leaves megabytes of highlights, which are of use only while its competition goes on.</summary>
    public static void DeleteLostHighlights() => HighlightArchive.DeleteAllBut([.. Cups, .. Leagues.Select(League.GlobalIdOf)]);
}
