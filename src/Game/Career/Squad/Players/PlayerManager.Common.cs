using Srv;

namespace HV;

public partial class PlayerManager
{
    private static PlayerManager? _commonNationalPlayerManager;
    private static PlayerManager? _commonClubPlayerManager;

    static PlayerManager() => Loop.OnReset(static () => _commonNationalPlayerManager = _commonClubPlayerManager = null);

    /// <summary>National players outside any save; never stored.</summary>
    public static PlayerManager CommonNationalPlayerManager => _commonNationalPlayerManager ??= Common();

    /// <summary>Club players outside any save; never stored.</summary>
    public static PlayerManager CommonClubPlayerManager => _commonClubPlayerManager ??= Common();

    private static PlayerManager Common() => new(new ClubPlayerDatabase(), new PlayerSettingWrapper(""), null);
}
