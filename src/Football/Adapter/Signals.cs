/*
 * Derives the officials' gestures from the state of the restart. Step counts the steps since play
 * stopped and notes the restart's details on the first of them; live play or a break sets the
 * count back to 0. Show lays the gesture due at that count over a body and changes no state, so
 * Step has to run first.
 */
using System.Numerics;

namespace Football;

/// <summary>What the officials show when play has stopped: the referee who goes on, the linesman at that touchline his flag.</summary>
internal sealed class Signals
{
    private const int Referee = 0, WhistleSteps = 100, ShowSteps = 150, Notices = 15;

    private int since;
    private bool whistles, flags;
    private Vector2 way, spot;

    /// <summary>Who gives a signal stands still for it.</summary>
    public bool Whistling => whistles && since is > 0 and < WhistleSteps + ShowSteps / 2;

    /// <summary>
    /// The product is positive only when linesman and spot lie on the same side of the pitch's long
    /// axis.
    /// </summary>
    public bool Flagging(Vector2 linesman) => flags && since is > 0 and <= Notices + ShowSteps && linesman.Y * spot.Y > 0;

    public void Step(Match match)
    {
        var restart = match.Restarts;
        if (restart.Stage is Stage.Live or Stage.Break)
        {
            since = 0;
            return;
        }
        // The first stopped step passes with 0 and leaves 1; later steps return here, so the
        // details stay frozen until play goes on.
        if (since++ > 0) return;
        whistles = restart.Kind is GameMode.FreeKick or GameMode.Penalty or GameMode.KickOff;
        flags = restart.Kind is GameMode.ThrowIn or GameMode.Corner or GameMode.GoalKick || restart.Indirect;
        way = new(restart.Side.Direction, 0);
        spot = restart.Spot;
    }

    public BodyState Show(int official, BodyState body)
    {
        if (since == 0) return body;
        if (official != Referee) return Flagging(body.Position) ? During(body, BodyAction.PointFlag, Notices) : body;
        // With a whistle the referee whistles in steps 1 to 100 and points in 101 to 250; without
        // one he points in 16 to 165.
        return whistles && since <= WhistleSteps ? During(body, BodyAction.Whistle, 0) : During(body, BodyAction.Point, whistles ? WhistleSteps : Notices);
    }

    private BodyState During(BodyState body, BodyAction action, int from)
    {
        if (since <= from || since > from + ShowSteps) return body;
        var front = Calc.Direction(body.Heading);
        return body with { Action = action, ActionStep = since - from, Left = action == BodyAction.Point && Calc.Cross(front, way) > 0 };
    }
}
