using EngineMessages;
using Srv;

namespace HV;

/// <summary>Looks after both teams during play: keeps the players' fatigue, opens the line-up and tells the engine what the user changed there.</summary>
public sealed partial class IngameTacticsMgr : MatchListener
{
    private const int StarterCount = 11;

    private const float EnergyCheckSeconds = .5f;

    /// <summary>Tells of the stamina restore.</summary>
    public FadingBoard messageBoard = null!;

    public InjuryBoard injuredMessageBoard = null!;

    private TestSample match = null!;
    private TeamsData user = null!, opponent = null!;
    private MatchIncidents incidents = null!;
    private float timer, checkTimer;

    /// <summary>The new places are told once the new men are on the pitch.</summary>
    private bool DailyCheckChangeFormation;

    internal IngameTacticsData data { get; } = new();

    public override IEnumerable<OpCode>? FocusOpcode() =>
        [OpCode.ScPlayerSlided, OpCode.ScPlayerSliding, OpCode.ScPlayerInjured, OpCode.SNotifyFoulEvent, OpCode.MatchPenaltiesChanged, OpCode.ScSendOff];

    public bool CanRestoreStamina() => data.canRestoreStamina;

    public void RestoreStamina() => data.RestoreStamina();

    public override void HandleMessage(OpCode code, Google.Protobuf.IMessage? message, IMatch match)
    {
        if (code == OpCode.ScSendOff) WithdrawSubstitutes();
        else incidents.HandleMessage(code, message);
    }

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        this.match = Owner.GetInParents<TestSample>()!;
        user = match.Fixture.UserTeam ?? match.Fixture.homeTeam;
        opponent = match.Fixture.Opponent ?? match.Fixture.awayTeam;
        data.userTeamId = match.UserTeamId;
        incidents = new MatchIncidents(this.match, injuredMessageBoard);
        TimelineMgr.Instance?.OnTimelineOver += incidents.OnTimelineOver;
        (UserSubstitutionChecker, AISubstitutionChecker) = (new(data, match), new(data, match));
        foreach (var player in match.inGamePlayers.SelectMany(static team => team)) data.inGamePlayers[player.databaseId] = player;
        SoccerMatchAI.OnPushFatigue += OnPushFatigue;
        SoccerMatchAI.OnSwitchedPlayer += OnSwitchPlayer;
        this.match.OnSwitchPlayerFinish += CheckDailyChangeFormation;
        user.OnMoraleBoosted += this.match.TellForm;
    }

    public override void UpdateFrame(FrameDetail frame, float lerp_t, IMatch match)
    {
        checkTimer += Clock.Delta;
        if (checkTimer <= EnergyCheckSeconds) return;
        checkTimer = 0;
        if (data.CheckShowEnergyEffct()) messageBoard.Show();
    }

    public override void OnSaveShnapsot(ClientMatchSnapshot archive)
    {
        archive.UserSubstitutionsCounter = data.UserSubstitutionsCounter;
        archive.OppSubstitutionsCounter = data.OppSubstitutionsCounter;
        archive.StaminaRestored = !data.canRestoreStamina;
        StoreWaitingChanges(archive);
        incidents.Store(archive);
    }

    public override void OnLoadShnapsot(ClientMatchSnapshot archive)
    {
        data.UserSubstitutionsCounter = archive.UserSubstitutionsCounter;
        data.OppSubstitutionsCounter = archive.OppSubstitutionsCounter;
        data.canRestoreStamina = !archive.StaminaRestored;
        if (match.Resumed is { } stored) incidents.Resume(stored);
        AskForStoredChanges(archive);
    }

    public override void OnUpdate(IMatch match)
    {
        incidents.OnUpdate();
        timer += Clock.Delta;
        if (timer < 1) return;
        timer = 0;
        SoccerMatchAI.QueryFatigue();
        CheckSubstitutions();
    }

    public override void OnMatchDestroy(IMatch match)
    {
        SoccerMatchAI.OnPushFatigue -= OnPushFatigue;
        SoccerMatchAI.OnSwitchedPlayer -= OnSwitchPlayer;
        user.OnMoraleBoosted -= this.match.TellForm;
        ResetTeams();
        opponent.Reset(resetPlayers: false);
    }

    protected override void OnQuit() => ResetTeams();

    /// <summary>The next match begins with the line-ups of this one's beginning and without its cards.</summary>
    private void ResetTeams()
    {
        user.EndMatchLineUp();
        opponent.EndMatchLineUp();
        foreach (var player in user.Players.Concat(opponent.Players))
        {
            player.ClearCards();
            player.ResetTempInjury();
        }
    }

    private void OnPushFatigue(AllFatigues message)
    {
        foreach (var report in message.Fatigues)
            if (match.getPlayerByClubPlayerId(report.PlayerId) is { } player) player.ingameFatigues = report.Fatigue;
    }

    private void OnSwitchPlayer(SwtichPlayer change)
    {
        Settle((change.QuitPlayerDatabaseId, change.EnterPlayerDatabseId));
        if (change.TeamId != match.UserTeamId)
        {
            data.OppSubstitutionsCounter++;
            return;
        }
        UserSubstitutionChecker.pendingTips.Clear();
        data.UserSubstitutionsCounter++;
    }

    internal void OpenFormationView()
    {
        List<ClubPlayer> eleven = [.. user.Players.Take(StarterCount)];
        List<LineUpSlot> places = [.. user.formationInUse];
        data.UserChanges.BeginWith(asked.Where(IsUsers));
        if (ViewManager.Instance.OpenWindow<Win_Formation>(WindowID.Win_Formation, parameter: data) is not { } window) return;
        window.Fill(changeFormationAction: null, user, match.Fixture.Opponent!, showOppFormation: true, CloseWhenContinue: true)
            .SetMatchManager(match.Fixture.MatchManager);
        autoSwitchTip?.Owner.SetActive(false);
        window.OnWindowClose += () =>
        {
            if (CheckRequestSwitchPlayer(eleven) || !places.SequenceEqual(user.formationInUse)) DailyCheckChangeFormation = true;
            CheckDailyChangeFormation();
            match.SaveClientSnapshot();
        };
    }

    /// <summary>Asks the engine for each new man; false when there is none.</summary>
    private bool CheckRequestSwitchPlayer(List<ClubPlayer> before)
    {
        var now = user.Players.Take(StarterCount).ToList();
        var waiting = asked.Where(IsUsers).ToDictionary(static tip => tip.In, static tip => tip.Out);
        var onPitch = before.ConvertAll(player => waiting.GetValueOrDefault(player.id, player.id));
        RequestOnly(data.UserChanges.Between(onPitch, now.ConvertAll(static player => player.id)));
        foreach (var injured in now.Where(static player => player.IsInjury).Select(player => data.inGamePlayers[player.id]))
            if (!injured.benched) match.RequestPlayerOff(injured.aiMatchPlayerId);
        return before.Except(now).Any();
    }

    private void CheckDailyChangeFormation()
    {
        // who is to leave has no place any more
        var waiting = match.inGamePlayers[match.UserTeamId].Any(static player => !player.benched && player.clubPlayer.roleInTeam == UIRole.SUB);
        if (!DailyCheckChangeFormation || waiting) return;
        DailyCheckChangeFormation = false;
        RequestChangeFormation();
    }

    /// <summary>The engine knows places by its own numbers of the players.</summary>
    private void RequestChangeFormation()
    {
        List<UIRole> roles = [.. user.formationInUse.Select(static slot => slot.Role)];
        var formation = new Formation();
        var onPitch = match.GetPlayersByAITeamId(match.UserTeamId).Take(StarterCount);
        formation.Entrys.AddRange(onPitch.Select(player => FormationTool.ConvertUIRoleToAIRole(player.clubPlayer.roleInTeam, roles)));
        SoccerMatchAI.ChangeFormation(formation.ToString());
    }
}
