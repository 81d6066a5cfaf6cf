namespace MatchBatch;

/// <summary>What one match came to, both teams together unless named otherwise.</summary>
internal sealed class MatchRecord
{
    public int ScoreA, ScoreB;
    public float Shots, OnTarget, Passes, Completed, Corners, ThrowIns, Fouls, Yellow, Red, Offsides, Penalties, Headers;
    public float PossessionA, RunPerMinute, FastShare, SprintShare, Sprints, BallInPlay, Slides, StepMicroseconds, Fatigue, KeeperFatigue;
    public float CarrierSpeed, Tempo, ShotDistance, Duels, Longest;

    /// <summary>Goals by their origin.</summary>
    public readonly Dictionary<string, int> Kinds = [];

    /// <summary>Passes by kind: tried, arrived, the chance given to them, lost to a keeper, lost by going out of play.</summary>
    public readonly float[,] ByKind = new float[Enum.GetValues<KickKind>().Length, 5];

    /// <summary>Steps by where the side with the ball has it, in strips of a sixth from its own goal on.</summary>
    public readonly float[] Strips = new float[6];

    public int Goals => ScoreA + ScoreB;
}
