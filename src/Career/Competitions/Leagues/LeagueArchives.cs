namespace HV;

/// <summary>What the main save keeps about leagues.</summary>
public sealed class LeagueArchives : LocalDataBase
{
    public static string CurrentLeagueType
    {
        get => Data.CurrentLeagueType;
        set
        {
            Data.CurrentLeagueType = value;
            MarkDirty();
        }
    }

    /// <summary>An empty type needs no preparing.</summary>
    public static void Initialize() { }
}
