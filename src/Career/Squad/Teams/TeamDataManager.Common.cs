using Srv;

namespace HV;

public partial class TeamDataManager
{
    private static TeamDataManager? _commonTeamMatnager;

    static TeamDataManager() => Loop.OnReset(static () => _commonTeamMatnager = null);

    /// <summary>Teams for windows outside any save; never stored.</summary>
    public static TeamDataManager CommonTeamMatnager => _commonTeamMatnager ??= Common();

    private static TeamDataManager Common()
    {
        // Older saves kept these teams in a slot that is no longer needed.
        TeamDatabase.MarkReclaimed(EasySave.GetInt("CommonTeamMatnager", -1));
        var teams = new TeamDataManager(PlayerManager.CommonNationalPlayerManager, new ClubTeamDatabase(), new PlayerSettingWrapper(""));
        teams.SetPlayerManagerSupplier(static id => id < FirstClub ? PlayerManager.CommonNationalPlayerManager : PlayerManager.CommonClubPlayerManager);
        return teams;
    }
}
