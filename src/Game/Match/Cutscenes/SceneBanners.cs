using EngineMessages;

namespace HV;

/// <summary>The captions that go with the cutscenes.</summary>
internal static class SceneBanners
{
    /// <summary>A banner at the foot of the picture covers what lies below this share of its height.</summary>
    private const float CoveredByBanner = .36f;

    public static void ShowKickOff(IMatch match) => Open()?.ShowStartMatchEvent(match.Fixture);

    public static void ShowLineUp(IMatch match, bool home) =>
        ViewManager.Instance.OpenWindow<Win_PreMatchFormation>(WindowID.Win_PreMatchFormation, parameter: match.Fixture)?.Show(home);

    public static void ShowPlayer(IMatch match, InGamePlayer player, string text, FoulType card) =>
        Open()?.ShowPlayerEvent(player.Team.team, OpponentOf(match, player), player.clubPlayer, player.aiMatchTeamId == match.UserTeamId, text, card);

    public static void ShowInjury(IMatch match, InGamePlayer player)
    {
        Open()?.ShowInjuredEvent(player.Team.team, OpponentOf(match, player), player.clubPlayer, player.aiMatchTeamId == match.UserTeamId);
        var seen = Camera.Main?.ToScreen(player.playerBoneHolder!.Transform.Position);
        if (seen?.Y < CoveredByBanner * Loop.Host.Window.Height) ClearFoot();
    }

    /// <summary>The banner, if one is open, leaves the foot of the picture to a man who lies there.</summary>
    public static void ClearFoot() => ViewManager.Instance.GetWindow<Win_MatchEvent>(WindowID.Win_MatchEvent)?.playerEvent.StandAtTop();

    public static void ShowChanges(IMatch match, IEnumerable<Change> changes) => Open()?.ShowSwitchEvent(match.Fixture.homeTeam, match.Fixture.awayTeam,
        [.. changes.Select(static change => (change.Leaving.clubPlayer, change.Entering.clubPlayer))]);

    public static void CloseEvent() => ViewManager.Instance.CloseWindow(WindowID.Win_MatchEvent, withAnim: true);
    public static void CloseLineUp() => ViewManager.Instance.CloseWindow(WindowID.Win_PreMatchFormation, withAnim: true);

    private static int OpponentOf(IMatch match, InGamePlayer player) => player.aiMatchTeamId == 0 ? match.Fixture.awayId : match.Fixture.homeId;
    private static Win_MatchEvent? Open() => ViewManager.Instance.OpenWindow<Win_MatchEvent>(WindowID.Win_MatchEvent);
}
