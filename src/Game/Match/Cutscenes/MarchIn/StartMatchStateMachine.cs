namespace HV;

/// <summary>Before the first kick-off: the stadium, the walk out of the tunnel, both teams in a row with their line-ups, the kick-off places.</summary>
internal sealed class StartMatchStateMachine : MarchIn
{
    private const float StadiumSeconds = 3, WarmUpSeconds = 5, LineUpSeconds = 5;
    private const float WalkMetres = 20, RowZ = -26;

    private bool awayShown;

    public StartMatchStateMachine(TimelinePlayerControler ctr) : base(ctr, "StartMatch", "toQueueingPos")
    {
        var kite = Add("kite", ShowStadium);
        kite.OnExitAction = _ => OpenTunnel();
        kite.LeadsTo("walk", () => Lasted(StadiumSeconds));
        Walk.SetPath(StartPos, StartPos + Vector3.UnitZ * WalkMetres, Quaternion.Identity, Quaternion.Identity);
        Add(new TransformState(ctr, "toQueueingPos", "warmUp") { OnEnterAction = _ => Shoot("startMatchWarmUp") }).SetTransform(RowPlace, Ground.Yaw(180));
        Add(new WaitState(ctr, "warmUp")).LeadsTo("showFormation", () => Lasted(WarmUpSeconds));
        Add(new WaitState(ctr, "showFormation") { OnEnterAction = _ => ShowLineUp(home: true) }).LeadsTo("toOrgPos", BothLineUpsWereShown);
    }

    /// <summary>The referee is out of the picture meanwhile.</summary>
    private Vector3 RowPlace => Owner.isOfficials ? new(150, 0, 0) : new(Side * (Owner.orderInTeam + .5f), 0, RowZ);

    /// <summary>The referee and the keepers lead the way out of the tunnel; then the row is seen from the home team's end.</summary>
    private IEnumerable<TimelinePlayerControler> InOrderOfShots =>
        from man in Director.PlayerCtrs
        orderby man.orderInTeam > 0, man.InGamePlayer?.aiMatchTeamId, man.orderInTeam descending
        select man;

    public void Start()
    {
        KeepKickOffPlace();
        Begin("kite");
    }

    protected override void CleanUp()
    {
        if (!IsLeader) return;
        Officials.Show(true);
        SceneBanners.CloseLineUp();
        SceneBanners.CloseEvent();
    }

    private void ShowStadium()
    {
        Owner.Vanish();
        if (!IsLeader) return;
        Officials.HideLinesman();
        Shoot("startMatch0");
        Cameras.crane.Get<NearModels>()!.Expect(InOrderOfShots.Select(static man => man.Get<PlayerRender>()!));
        SceneBanners.ShowKickOff(Director.aiMatch);
    }

    private void OpenTunnel()
    {
        Shoot(StadiumDecoration.showFlag ? "showFlag" : "startMatch1");
        if (IsLeader) SceneBanners.CloseEvent();
    }

    private void ShowLineUp(bool home)
    {
        awayShown = !home;
        // the picture cuts, so he need not fade into his next way of waiting
        Owner.SetPlayerPosition(RowPlace);
        Shoot(home ? "showFormation" : "showFormation2");
        if (IsLeader) SceneBanners.ShowLineUp(Director.aiMatch, home);
    }

    private bool BothLineUpsWereShown()
    {
        if (!Lasted(LineUpSeconds)) return false;
        if (!awayShown)
        {
            ShowLineUp(home: false);
            return false;
        }
        if (!IsLeader) return true;
        SceneBanners.CloseLineUp();
        // some kick-off places lie under the flags
        Director.aiMatch.GetAIMatchListener<StadiumDecoration>()?.OnTimelineOver(TimelineType.March_In);
        return true;
    }
}
