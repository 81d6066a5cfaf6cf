using Srv;

namespace HV;

public partial class PlayerManager
{
    private static PlayerManager? _commonNationalPlayerManager;
    private static PlayerManager? _commonClubPlayerManager;

    static PlayerManager() => Loop.OnReset(static () => _commonNationalPlayerManager = _commonClubPlayerManager = null);

    /// <summary>National players outside any save; never stored.</summary>
    public static PlayerManager CommonNationalPlayerManager => _commonNationalPlayerManager ??= Common("CommonPlayerManager");

    /// <summary>Club players outside any save; never stored.</summary>
    public static PlayerManager CommonClubPlayerManager => _commonClubPlayerManager ??= Common("CommonClubPlayerManager");

    /// <param name="key">Under it older saves name a slot that is no longer needed.</param>
    private static PlayerManager Common(string key)
    {
        PlayerDatabase.MarkReclaimed(EasySave.GetInt(key, -1));
        return new PlayerManager(new ClubPlayerDatabase(), new PlayerSettingWrapper(""), null);
    }
}
