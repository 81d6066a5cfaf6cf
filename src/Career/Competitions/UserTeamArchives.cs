using Srv;

namespace HV;

/// <summary>Remembers how the user played last.</summary>
public sealed class UserTeamArchives : LocalDataBase
{
    public static GameMode LastPlayed
    {
        get => Data.UserTeamData.LastPlayed;
        set
        {
            Data.UserTeamData.LastPlayed = value;
            MarkDirty();
        }
    }

    public static void CheckInit() => Data.UserTeamData ??= new UserTeamData { LastPlayed = GameMode.WorldCup };

    /// <summary>
    /// The fixture with which the user may go on: of the career or cup played last, else a friendly. Of a cup that has ended
    /// it is the last, until he has read of it.
    /// </summary>
    public static CupMatchBase? GetNextMatch() => LastPlayed switch
    {
        GameMode.League => RegionalLeagueManager.Instance.LastPlayed?.GetCurrentFixtureList()?.GetCurrentDayMatch() ?? NextFriendly(),
        GameMode.WorldCup => NextOfCup() ?? NextFriendly(),
        _ => null,
    };

    private static CupMatchBase? NextOfCup()
    {
        var cups = FACupManager.Instance;
        return cups.LastPlayedCup?.GetNextMatch() is { isFinished: false } match ? match : cups.UntoldCup?.GetLastUserMatch();
    }

    private static CupMatchBase? NextFriendly()
    {
        var friendlies = FriendlyMatchManager.Instance;
        if (friendlies.GetNextMatch() is not { isFinished: false }) friendlies.CreateDefaultCup();
        return friendlies.GetNextMatch();
    }
}
