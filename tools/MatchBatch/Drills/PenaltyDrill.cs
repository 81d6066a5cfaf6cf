/*
 * Plays 800 seeded matches up to the first live ball, stops each for a penalty of the first side
 * and returns its penalty goals per try.
 */
using System.Numerics;

namespace MatchBatch;

/// <summary>The computer takes penalties against the computer.</summary>
internal static class PenaltyDrill
{
    private const int Tries = 800;

    /// <summary>The share that goes in.</summary>
    public static double Scored(float minutes)
    {
        var goals = 0;
        for (var i = 0; i < Tries; i++)
        {
            var match = new Match(new MatchSetup(SampleMatch.Config(minutes, 70, 70), (ulong)i));
            while (!match.Live) match.Step();
            match.Restarts.Stop(GameMode.Penalty, match.Sides[0], new Vector2(55 - Pitch.SpotDistance, 0));
            while (!match.Live) match.Step();
            // Watches until the ball is dead, another kick replaces the penalty, or 100 steps have
            // passed.
            for (var step = 0; step < 100 && match.Live && match.Flight.Restart == GameMode.Penalty; step++) match.Step();
            goals += match.Sides[0].Counts.PenaltyGoals;
        }
        return goals / (double)Tries;
    }
}
