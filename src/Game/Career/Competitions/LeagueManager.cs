namespace HV;

/// <summary>All leagues.</summary>
public sealed class LeagueManager : Singleton<LeagueManager>
{
    public void Initialize() { }
}
