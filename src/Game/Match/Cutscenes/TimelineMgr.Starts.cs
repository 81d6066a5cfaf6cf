/*
 * Turns match messages, match state changes and the call for a substitution into cutscenes. Each
 * source picks a type, terms, a cast and extra data, and hands them to Play, which ends a running
 * scene, sets the shared state, raises the start event, runs the preparation and then starts each
 * man. What the preparations change in the match is put back when the scene ends, so they run
 * inside Play and not before it.
 */
using EngineMessages;
using Google.Protobuf;

namespace HV;

// Which cutscene begins when, and with whom.
public sealed partial class TimelineMgr
{
    private const int GoalKind = 1;

    private IEnumerable<TimelinePlayerControler> Present => PlayerCtrs.Where(static man => !man.IsOff);

    public override IEnumerable<OpCode> FocusOpcode() =>
        [OpCode.ScCelebration, OpCode.ScSfxHalfTime, OpCode.ScSfxFullTime, OpCode.MatchScoreChanged, OpCode.ScPlayerInjured, OpCode.GameOver,
            OpCode.SNotifyPrepareSetPieceEvent];

    /// <summary>
    /// The list patterns need an IntValues message that is long enough; anything else falls through
    /// without effect. The goal case stands before the card case, so a second value of 1 means a
    /// goal whatever the third value is.
    /// </summary>
    public override void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        var phase = match.CurrentMatchPhase;
        switch (code, (message as IntValues)?.Values)
        {
            case (OpCode.MatchScoreChanged, _): scored = true; break;
            // the next frame shows everybody in his new place
            case (OpCode.SNotifyPrepareSetPieceEvent, _) when HandsOver: Abandon(); break;
            case (OpCode.ScCelebration, [var id, GoalKind, ..]): Celebrate(id); break;
            case (OpCode.ScCelebration, [var id, _, var card and ((int)FoulType.Yellow or (int)FoulType.Red), ..]): Book(id, (FoulType)card); break;
            case (OpCode.ScPlayerInjured, [var id, ..]): ShowInjury(id); break;
            case (OpCode.ScSfxHalfTime, _) when phase == MatchPhase._1StHalf: LeavePitch(TimelineType.Match_Leave_Half, null); break;
            // The two cases exclude each other by phase, so a shoot-out leaves the pitch on
            // GameOver and any other phase on the full-time whistle.
            case (OpCode.ScSfxFullTime, _) when phase != MatchPhase.Penalties:
            case (OpCode.GameOver, _) when phase == MatchPhase.Penalties:
                LeavePitch(TimelineType.Match_Leave, MatchVerdict.Of(match.Fixture, phase, match.Socres));
                break;
        }
    }

    public void StartSubstitutionTimeline(IEnumerable<SwtichPlayer> datas)
    {
        SwtichPlayerDatas.Clear();
        SwtichPlayerDatas.AddRange(datas);
        // Pairs without a body to animate are dropped here, though SwtichPlayerDatas keeps them.
        // The order by team lets the substitution scene compare the first and last change to see
        // whether both teams are involved.
        List<Change> changes = [.. from data in SwtichPlayerDatas
            let leaving = aiMatch.getPlayerByClubPlayerId(data.QuitPlayerDatabaseId)
            let entering = aiMatch.getPlayerByClubPlayerId(data.EnterPlayerDatabseId)
            where leaving?.playerBoneHolder != null && entering != null
            orderby leaving.aiMatchTeamId
            select new Change(leaving, entering)];
        List<TimelinePlayerControler> cast = [.. changes.Select(static change => ControllerOf(change.Leaving)!)];
        Play(TimelineType.Substitution, SceneTerms.Incident, cast, changes, () =>
        {
            ShowAllBut(man => !cast.Contains(man));
            SceneBanners.ShowChanges(aiMatch, changes);
            Substitutes.Greet(SwtichPlayerDatas, aiMatch.UserTeamId == 0);
        });
    }

    private static TimelinePlayerControler? ControllerOf(InGamePlayer? player) => player?.playerBoneHolder?.Get<TimelinePlayerControler>();

    private void OnMatchStateChange(AIMatchState from, AIMatchState to)
    {
        // a pause returns to the state that it interrupted
        if (from == AIMatchState.Pause) return;
        if (to == AIMatchState.March_In_Half) Play(TimelineType.March_In_Half, SceneTerms.Entrance, Present);
        if (to == AIMatchState.March_In && !aiMatch.HasMatchSnapshot) Play(TimelineType.March_In, SceneTerms.Entrance, Present);
    }

    /// <summary>
    /// The score message has to come first, as it sets the flag tested here. The flag is cleared
    /// only when a celebration is really played, so a message that fails the test leaves it set for
    /// the next.
    /// </summary>
    private void Celebrate(int engineId)
    {
        var scorer = aiMatch.getPlayerById(engineId);
        if (!scored || aiMatch.OwnGoal || scorer?.databaseId != aiMatch.LastScorePlayerId || ControllerOf(scorer) is not { } man) return;
        scored = false;
        Play(TimelineType.NormalCelebration, SceneTerms.Incident, [man],
            prepare: () => SceneBanners.ShowPlayer(aiMatch, scorer, "goal", FoulType.None));
    }

    private void Book(int engineId, FoulType card)
    {
        if (aiMatch.getPlayerById(engineId) is not { } offender || ControllerOf(offender) is not { } man) return;
        // A yellow card for a man whose RedCard count is above 0 becomes SecondYellow, and the
        // banner then shows red.
        var sentOff = offender.clubPlayer.RedCard > 0;
        var booking = new Booking(card == FoulType.Red ? CardKind.Red : sentOff ? CardKind.SecondYellow : CardKind.Yellow, man);
        // The offender is put before the officials because Play makes the first of the cast its
        // Leader.
        Play(TimelineType.Foul, SceneTerms.Incident, PlayerCtrs.Where(static other => other.isOfficials).Prepend(man), booking, () =>
        {
            ClearStage();
            ShowAllBut(other => other != man);
            SceneBanners.ShowPlayer(aiMatch, offender, "", sentOff ? FoulType.Red : FoulType.Yellow);
        });
    }

    private void ShowInjury(int engineId)
    {
        if (aiMatch.getPlayerById(engineId) is not { } injured || ControllerOf(injured) is not { IsOff: false } man) return;
        Play(TimelineType.Injured, SceneTerms.Incident, Present, man, () =>
        {
            ClearStage();
            SceneBanners.ShowInjury(aiMatch, injured);
        });
    }

    private void LeavePitch(TimelineType type, MatchVerdict? verdict) =>
        Play(type, SceneTerms.Exit, Present, verdict, () => Players.TakeOverBallWithPhysics(true));

    /// <summary>
    /// GiveBackToMatch undoes both steps. Called ahead of Play, they would be lost when Play
    /// abandons a scene that is still running.
    /// </summary>
    private void ClearStage()
    {
        Officials.SkipAIUpdate = true;
        aiMatch.Ball.Owner.SetActive(false);
    }

    /// <param name="prepare">Runs before the cast is started.</param>
    private void Play(TimelineType type, SceneTerms terms, IEnumerable<TimelinePlayerControler> men, object? extraData = null, Action? prepare = null)
    {
        // This comes before any assignment, since ending the old scene clears Leader and
        // CurrentType.
        if (CurrentType != TimelineType.None) Abandon();
        // Present is a lazy query, so copying it here picks the men as they are after the old
        // scene has ended, and keeps the cast fixed while they start.
        TimelinePlayerControler[] cast = [.. men];
        CurrentType = type;
        Leader = cast.FirstOrDefault();
        hint.alpha = 0;
        // Scenes that follow play count up from 0 and can be skipped after 0.8 seconds; the others
        // begin at that mark and can be skipped at once.
        timer = terms.FollowsPlay ? 0 : SkipAfter;
        // While this is set, EndWhenAllAreDone does nothing. A man who finishes during his own
        // start would otherwise end the scene before the rest have begun.
        starting = true;
        var started = Faults.Guard(this, $"cutscene {type}", () =>
        {
            OnTimelineStart.Invoke(type);
            if (terms.HoldsRestart) Hold.Take(this);
            prepare?.Invoke();
            foreach (var man in cast)
            {
                Players.MarkSkipUpdate(man.Bones);
                man.OnTimelineStart(type, extraData);
            }
            TimelineStart(terms.Offers);
        });
        starting = false;
        // Catches up on the check held back during the start, so a scene with an empty cast, or
        // one whose men have all finished, ends here.
        if (started) EndWhenAllAreDone();
        else Abandon();
    }

    private void TimelineStart(SceneTerms.Offer offer)
    {
        timelineUI.SetActive(true);
        var tag = aiMatch.Fixture.MatchManager.GetLogTag();
        if (offer == SceneTerms.Offer.SkipMatch) offers.ShowSkipMatchBtn("skip_match_startMatch" + tag);
        else if (offer == SceneTerms.Offer.ByScore) offers.ShowVideoBtn("skip_match_ingame" + tag);
    }
}
