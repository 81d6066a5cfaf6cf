namespace HV;

/// <summary>All careers.</summary>
public sealed class RegionalLeagueManager : Singleton<RegionalLeagueManager>
{
    public RegionalLeague? LastPlayed { get; set; }

    public void Load() { }
}
