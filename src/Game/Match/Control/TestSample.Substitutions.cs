using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    private const float NoticeSeconds = 3;

    /// <summary>Men who were taken off and not replaced, by their database ids.</summary>
    private readonly HashSet<int> sendoffPlayers = [];

    /// <summary>Reported by the engine and not carried out yet.</summary>
    private readonly List<SwtichPlayer> SwtichPlayerCache = [];

    /// <summary>Called when reported substitutions have been carried out.</summary>
    public Action? OnSwitchPlayerFinish { get; set; }

    /// <summary>Carries out substitutions: the man coming on takes over the other's model and number in the engine.</summary>
    public void HandleSwitchPlayer(IReadOnlyList<SwtichPlayer> datas)
    {
        foreach (var change in datas)
            if (getPlayerByClubPlayerId(change.EnterPlayerDatabseId) is { } entering && getPlayerByClubPlayerId(change.QuitPlayerDatabaseId) is { } leaving)
                Exchange(entering, leaving);
        if (datas.Count > 0) OnSwitchPlayerFinish?.Invoke();
    }

    /// <summary>He was sent off, or taken off injured, and nobody has come on for him.</summary>
    public bool IsOff(InGamePlayer player) => sendoffPlayers.Contains(player.databaseId);

    private void OnSwitchPlayer(SwtichPlayer msg) => SwtichPlayerCache.Add(msg);

    /// <summary>In a break the change is made at once and told later, in play a cutscene shows it.</summary>
    private void CarryOutSubstitutions()
    {
        if (SwtichPlayerCache.Count == 0) return;
        if (Ishalftime || TimelineMgr.Instance is not { CurrentType: TimelineType.None } director)
        {
            Run(MonoHelper.delayAction(NoticeSeconds, NoticeOf(SwtichPlayerCache)));
            HandleSwitchPlayer(SwtichPlayerCache);
        }
        else
        {
            director.StartSubstitutionTimeline(SwtichPlayerCache);
            CurrentState = AIMatchState.TimeLine;
        }
        SwtichPlayerCache.Clear();
        SaveClientSnapshot();
    }

    private Action NoticeOf(IEnumerable<SwtichPlayer> changes)
    {
        List<(ClubPlayer, ClubPlayer)> pairs = [.. from change in changes
            let leaving = getPlayerByClubPlayerId(change.QuitPlayerDatabaseId)
            let entering = getPlayerByClubPlayerId(change.EnterPlayerDatabseId)
            where leaving != null && entering != null
            select (leaving.clubPlayer, entering.clubPlayer)];
        return () => ViewManager.Instance.OpenWindow<Win_MatchEvent>(WindowID.Win_MatchEvent)?.ShowSwitchEvent(matchData!.homeTeam, matchData.awayTeam, pairs);
    }

    private void Exchange(InGamePlayer entering, InGamePlayer leaving)
    {
        var model = leaving.playerBoneHolder;
        (entering.playerBoneHolder, leaving.playerBoneHolder) = (model, null);
        (entering.aiMatchPlayerId, leaving.aiMatchPlayerId) = (leaving.aiMatchPlayerId, entering.aiMatchPlayerId);
        entering.playingTime = -matchElapsedTime;
        leaving.playingTime += matchElapsedTime;
        (entering.benched, leaving.benched, leaving.switchable) = (false, true, false);
        model?.Get<TimelinePlayerControler>()?.InGamePlayer = entering;
        if (model.Alive()) Dress(model, entering.clubPlayer);
        sendoffPlayers.Remove(leaving.databaseId);
        ArrangeModels(leaving.aiMatchTeamId);
    }

    private void Dress(PlayerBoneHolder model, ClubPlayer player)
    {
        ApplyPlayerTexture(model.Owner, player);
        if (model.Owner.Find("shadow") is { } shadow)
        {
            shadow.SetActive(true);
            if (shadow.Children.Count > 1) shadow.Children[1].SetActive(true);
        }
    }

    /// <summary>The engine sends frames without him from now on.</summary>
    private void SendOff(int playerId)
    {
        if (getPlayerById(playerId) is not { playerBoneHolder: { } model } player) return;
        sendoffPlayers.Add(player.databaseId);
        ArrangeModels(player.aiMatchTeamId);
        model.Get<PlayerRender>()!.HideMesh();
    }

    /// <summary>Frames list the men on the pitch by their numbers; whoever is off stands behind them.</summary>
    private void ArrangeModels(int team)
    {
        var row = inGamePlayers[team].Where(static p => p.playerBoneHolder != null)
            .OrderBy(p => sendoffPlayers.Contains(p.databaseId)).ThenBy(static p => p.aiMatchPlayerId);
        var place = 0;
        foreach (var player in row) Players[team, place++] = player.playerBoneHolder!;
    }
}
