using EngineMessages;
using Google.Protobuf;
using static HV.ReplayRing;

namespace HV;

/// <summary>Shows a foul from the side: after the card when there is one, and not at all when somebody was hurt.</summary>
internal sealed class FoulReplayTrigger : MatchReplayTrigger
{
    /// <summary>Seconds in which an injury may be told, and those that follow before the wipe.</summary>
    private const float InjuryWait = 1, StandWait = .5f;

    private const float AfterFoul = 1.5f, Length = 2.75f, BoosFade = 3.5f;

    /// <summary>Metres between two men who meet, and between two whom one picture shows large.</summary>
    private const float Reach = 2, InOnePicture = 5;

    /// <summary>The camera stays with him when the other runs on.</summary>
    private const float VictimWeight = 2;

    /// <summary>In frames.</summary>
    private const int LongestAdvantage = 300;

    private readonly Dictionary<int, Vector3> playersPosition = [];
    private int playerid;

    /// <summary>The number of the frame in which the two men met.</summary>
    private int contact = int.MinValue;

    private Transform player;

    /// <summary>An injury was shown. No foul is shown again until a card's cutscene has ended.</summary>
    private bool SkipReplay;

    public FoulReplayTrigger(MatchReplayManager mgr) : base(mgr)
    {
        player = match.Ball;
        if (TimelineMgr.Instance is not { } director) return;
        director.OnTimelineStart += OnTimelineStart;
        director.OnTimelineOver += OnTimelineOver;
    }

    /// <summary>After an advantage the whistle comes seconds later; this is the moment to show.</summary>
    public void OnContact()
    {
        if (mgr.Busy) return;
        contact = Ring.NewestFrame;
        mgr.TakePlaces(playersPosition);
    }

    public override void CheckConstraint(OpCode code, IMessage? message)
    {
        if (message is not FoulEvent foul) return;
        playerid = foul.FoulPlayerId;
        player = TrackingPoint(match.getPlayerByClubPlayerId(playerid));
        SoundEffect.Instance.Play(SoundID.sfx_away_foul_boos);
        if (contact < Ring.NewestFrame - LongestAdvantage) OnContact();
        if ((FoulType)foul.FoulType <= FoulType.Foul && !SkipReplay) DoReplay(waitStand: true);
    }

    public override void Reset()
    {
        base.Reset();
        SoundEffect.Instance.FadeOutSound(SoundID.sfx_away_foul_boos, BoosFade);
    }

    private void OnTimelineStart(TimelineType type) => SkipReplay |= type == TimelineType.Injured;

    private void OnTimelineOver(TimelineType type)
    {
        OnTimelineStart(type);
        if (type != TimelineType.Foul || (!SkipReplay && DoReplay(waitStand: false))) return;
        SkipReplay = TimelineMgr.Instance!.SkipReplay = false;
    }

    private bool DoReplay(bool waitStand)
    {
        TestSample.MarkShowInterstitialAfterReplay();
        return mgr.TryStart(WaitInjuredMsg(waitStand));
    }

    private IEnumerator WaitInjuredMsg(bool waitStand)
    {
        yield return MatchReplayManager.WaitPlay(waitStand ? InjuryWait : 0);
        if (SkipReplay)
        {
            SkipReplay = false;
            mgr.DropWaitingReplay();
            yield break;
        }
        mgr.ShowVideoBtn();
        yield return Replay(waitStand);
    }

    private IEnumerator Replay(bool waitStand)
    {
        if (waitStand) yield return BeginBehindSplash(StandWait);
        else
        {
            ViewManager.Instance.OpenWindow<Win_Splash>(WindowID.Win_Splash)?.CoverAtOnce();
            mgr.BeginReplay();
            yield return MatchReplayManager.WaitSplash();
        }
        var end = Shift(Ring.At(contact), AfterFoul);
        var start = Before(end, Length);
        var rehearsal = new Rehearsal(mgr, start, end);
        var place = ClearView(playerid, Sightlines.Side(player.Position.X), Sightlines.Beside, playersPosition);
        var offender = match.getPlayerByClubPlayerId(playerid);
        var victim = Victim(rehearsal, offender);
        HideCrossing(rehearsal, place, offender, victim);
        SetUpTargetGroup(new(player, 1, 0), new(victim == null ? player : TrackingPoint(victim), VictimWeight, 0));
        Cut(mgr.playerBackCamera, place);
        mgr.ReplaySpeed = SlowSpeed;
        if (victim != null) start = Shift(start, rehearsal.UntilMeeting(offender!, victim, InOnePicture) ?? 0);
        yield return mgr.DoReplay(start, end, action: null);
        yield return mgr.StopBehindSplash();
    }

    /// <summary>The opponent who went down of those whom he met.</summary>
    private InGamePlayer? Victim(Rehearsal rehearsal, InGamePlayer? offender) => offender == null ? null
        : rehearsal.Fallen(match.inGamePlayers[1 - offender.aiMatchTeamId].Where(man => rehearsal.UntilMeeting(offender, man, Reach) != null));
}
