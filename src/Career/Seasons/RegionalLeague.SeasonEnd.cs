using Srv;

namespace HV;

public sealed partial class RegionalLeague
{
    /// <summary>How the last season has ended, until the user has entered the new one. He may close the game before he has read all of it.</summary>
    public SeasonResult? UntoldEnd
    {
        get
        {
            if (archive.UntoldEnd is not { } stored || GetCurrentFixtureList() is not { } next) return null;
            if (LeaguesFixture.GetValueOrDefault(stored.Level) is not { } ended) return null;
            IMatchManager[] competitions = [.. ended.fACups, ended.league];
            IMatchManager[] won = [.. stored.Won.Where(place => place < competitions.Length).Select(place => competitions[place])];
            return new SeasonResult(ended, next, won, stored.Rank) { Up = [.. stored.Up], Down = [.. stored.Down] };
        }
    }

    /// <summary>The user's players who retired then.</summary>
    internal IList<int> UntoldRetirements => archive.UntoldEnd?.Retired ?? [];

    /// <summary>The user has entered the new season.</summary>
    public void ForgetEnd()
    {
        if (archive.UntoldEnd != null) Change(() => archive.UntoldEnd = null);
    }

    private void KeepEnd(SeasonResult result)
    {
        List<IMatchManager> competitions = [.. result.Ended.fACups, result.Ended.league];
        var won = result.Won.Select(competition => competitions.IndexOf(competition));
        var end = new SeasonEnd { Level = result.Ended.Name, Rank = result.Rank, Won = { won }, Up = { result.Up }, Down = { result.Down } };
        Change(() => archive.UntoldEnd = end);
    }
}
