namespace HV;

/// <summary>Leagues and cups are numbered across all saves.</summary>
internal static class CompetitionNumbers
{
    /// <summary>The file with the counters may be lost while careers survive; no number is given out twice even then.</summary>
    public static void SkipThoseInUse()
    {
        var careers = LocalArchivesManager.MLArchives.Values
            .Concat(LocalArchivesManager.ClubArchives.Values)
            .Concat(LocalArchivesManager.SimpleClubArchives.Values)
            .Select(static file => file.Data).ToList();
        var standalone = LocalArchivesManager.AllNationalLocalArchives.Select(static file => file.data.GlobalId);
        var cup = careers.SelectMany(static career => career.CupDatabases.Keys).Concat(standalone).DefaultIfEmpty().Max();
        var league = careers.SelectMany(static career => career.LeagueDatabases.Values).Select(static league => league.Lid).DefaultIfEmpty().Max();
        LocalArchivesManager.StaticArchive.RaiseCounters(cup, league);
    }
}
