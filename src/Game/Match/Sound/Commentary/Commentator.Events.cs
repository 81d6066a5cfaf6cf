/*
 * Turns match messages into spoken lines. HandleMessage sends fouls, balls out and restarts to
 * their own handlers by payload type and leaves the rest to OnMoment, which goes by the code. From
 * there a line goes through Say, where it may be dropped or held back while another is heard, or
 * through Announce, which waits and then cuts off whatever is being said. Two flags outlast a
 * message: goal picks the words for the next kick-off, and concluded lets the result be told once.
 */
using EngineMessages;
using Google.Protobuf;
using static HV.LanguageSetting;

namespace HV;

public sealed partial class Commentator
{
    /// <summary>A card is shown a moment after the foul.</summary>
    private const float CardSeconds = 2;

    /// <summary>So long the whistle is heard alone.</summary>
    private const float KickOffSeconds = .9f, BreakSeconds = 1.3f;

    /// <summary>A goal was scored whose kick-off is still to come.</summary>
    private bool goal;

    /// <summary>The last words have been said.</summary>
    private bool concluded;

    public override IEnumerable<OpCode> FocusOpcode() =>
    [
        OpCode.ScSfxHalfTime, OpCode.ScSfxFullTime, OpCode.GameOver, OpCode.ScSfxGoalScored, OpCode.SNotifyStartSetPieceEvent,
        OpCode.ScSfxShortPass, OpCode.ScSfxShoot,
        OpCode.ScCommMissFar, OpCode.ScCommMissNear, OpCode.ScCommInterfere, OpCode.ScSfxFoul, OpCode.ScSfxFoulCard, OpCode.ScOffside,
        OpCode.ScSfxHighPass, OpCode.ScCommCatch, OpCode.SNotifyFoulEvent, OpCode.ScSfxLongPass, OpCode.SNotifyOverSideEvent,
    ];

    public override void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        switch (message)
        {
            case FoulEvent foul: OnFoul(foul); break;
            case BallOverSideEvent over: OnOut((GameMode)over.SetpieceMode); break;
            case StartSetPieceEvent restart: OnRestart(restart.Gamemode, match.CurrentMatchPhase); break;
            default: OnMoment(code, match); break;
        }
    }

    private void OnMoment(OpCode code, IMatch match)
    {
        switch (code)
        {
            // The 4 is the size of the group: RandomSound adds 0 to 3 to the first id, so that
            // many ids must follow one another.
            case OpCode.ScSfxHalfTime: Announce(CommentaryID.vfx_whistle_1st_half_01, 4, BreakSeconds); break;
            // Has to stand before the plain full-time case, which takes the whistle when this
            // guard fails. While the match goes on, concluded stays false, so a later whistle can
            // still tell the result.
            case OpCode.ScSfxFullTime when !concluded && GoesOn(match.Fixture, match.CurrentMatchPhase, match.Socres):
                Announce(CommentaryID.vfx_not_over_01, 3, BreakSeconds);
                break;
            // the result comes with the whistle, but a shoot-out ends without one
            case OpCode.ScSfxFullTime or OpCode.GameOver:
                Conclude(match, match.CurrentMatchPhase == MatchPhase.Penalties ? 0 : BreakSeconds);
                break;
            case OpCode.ScOffside: Say(CommentaryID.vfx_offside_01, 4); break;
            case OpCode.ScSfxShortPass: Say(CommentaryID.vfx_short_pass_01, language == eLanguage.PT ? 6 : 4); break;
            case OpCode.ScSfxHighPass: Say(CommentaryID.vfx_long_pass_01, 3); break;
            // The names shift here: a high pass takes the long-pass lines, a long pass these. The
            // fourth is LastPlayByPlay, so ids beyond it would escape the rule of every third
            // play.
            case OpCode.ScSfxLongPass: Say(CommentaryID.vfx_through_pass_01, 4); break;
            case OpCode.ScSfxShoot when IsInAttack(match): Say(CommentaryID.vfx_game_shot_01, 5); break;
            case OpCode.ScSfxGoalScored:
                goal = true;
                // HoldBack knows just these eight ids as a goal, which may replace a line already
                // waiting, so its range and this count belong together.
                Say(CommentaryID.vfx_goal_of_the_game_01, 8);
                break;
            case OpCode.ScSfxFoul or OpCode.ScSfxFoulCard: Say(CommentaryID.vfx_referee_foul_01, 4); break;
            case OpCode.ScCommInterfere: Say(CommentaryID.vfx_successful_defense_01, 5); break;
            case OpCode.ScCommMissNear or OpCode.ScCommMissFar: Say(CommentaryID.vfx_missed_target_01, 4); break;
            case OpCode.ScCommCatch: Say(CommentaryID.vfx_goalkeeper_save_01, 3); break;
        }
    }

    private void OnFoul(FoulEvent foul)
    {
        if (foul.GameMode == GameMode.Penalty) Say(CommentaryID.vfx_penalty_01, 3);
        switch ((FoulType)foul.FoulType)
        {
            // The line is chosen only after the wait. If another is still heard by then, such as
            // the penalty's, it goes to HoldBack and cuts nothing off.
            case FoulType.Yellow: Run(SayLater(CommentaryID.vfx_yellow_card_01, 3, CardSeconds)); break;
            case FoulType.Red: Run(SayLater(CommentaryID.vfx_red_card_01, 3, CardSeconds)); break;
        }
    }

    private void OnOut(GameMode restart)
    {
        switch (restart)
        {
            case GameMode.GoalKick: Say(CommentaryID.vfx_goal_kick_01, 4); break;
            case GameMode.Corner: Say(CommentaryID.vfx_corner_01, 4); break;
            case GameMode.ThrowIn: Say(CommentaryID.vfx_ball_out_01, 3); break;
        }
    }

    private void OnRestart(GameMode mode, MatchPhase phase)
    {
        switch (mode)
        {
            case GameMode.FreeKick: Say(CommentaryID.vfx_free_kick_01, 4); break;
            // Stands before the phase cases, so a kick-off after a goal is not announced as the
            // start of a half. The flag is cleared for ES too, where nothing is said.
            case GameMode.KickOff when goal:
                goal = false;
                if (language != eLanguage.ES) Announce(CommentaryID.vfx_score_kickoff_01, 2, KickOffSeconds);
                break;
            case GameMode.KickOff when phase == MatchPhase._1StHalf: Announce(CommentaryID.vfx_before_kickoff_01, 3, KickOffSeconds); break;
            case GameMode.KickOff when phase == MatchPhase._2NdHalf: Announce(CommentaryID.vfx_start_second_half_01, 3, KickOffSeconds); break;
        }
    }

    /// <summary>A shot counts in the half that the team attacks, and always in a shoot-out.</summary>
    private static bool IsInAttack(IMatch match)
    {
        var team = match.Offensive ? match.UserTeamId : match.OpponentId;
        // Team 0 attacks towards positive x in the first halves, team 1 towards negative, and the
        // second halves swap them. In a first half a ball at x = -10 gives -10 for team 0, so no
        // line, and 10 for team 1, which counts. At 0 it counts for both.
        return match.CurrentMatchPhase switch
        {
            MatchPhase._1StHalf or MatchPhase._1StExtraTime => match.Ball.Position.X * (team == 0 ? 1 : -1) >= 0,
            MatchPhase._2NdHalf or MatchPhase._2NdExtraTime => match.Ball.Position.X * (team == 0 ? -1 : 1) >= 0,
            _ => true,
        };
    }
}
