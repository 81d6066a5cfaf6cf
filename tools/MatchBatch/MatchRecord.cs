namespace MatchBatch;

/// <summary>What one match came to, both teams together unless named otherwise.</summary>
internal sealed class MatchRecord
{
    public int ScoreA, ScoreB;
    public float Shots, OnTarget, Passes, Completed, Corners, ThrowIns, Fouls, Yellow, Red, Offsides, Penalties, Headers;
    public float PossessionA, RunPerMinute, FastShare, SprintShare, Sprints, BallInPlay, Slides, Slided, StepMicroseconds, Fatigue, KeeperFatigue;
    public float CarrierSpeed, CarriedShare, ShotDistance, BallsWon, FoulsA;

    /// <summary>Fouls and cards of the user's man while he did not slide.</summary>
    public float PressingFouls, PressingCards;

    /// <summary>The computer's passes from its own half with the user's man at the passer, and how many of them it lost.</summary>
    public float PressedPasses, PressedLosses;

    /// <summary>Standing tackles of the user's man, those that brought his side the ball, and those into which the opponent just kicked it away.</summary>
    public float Tackles, TacklesWon, TacklesKept, LateTackles;

    /// <summary>Presses of the key near the carrier, and those that brought no tackle though he kept the ball.</summary>
    public float TacklesAsked, DeadTackles;

    /// <summary>The most seconds for which one man had the ball at his foot.</summary>
    public float LongestHold;

    /// <summary>By side: the most seconds of play with the ball without coming into the last third, and how often that took too long.</summary>
    public readonly float[] LongestStall = new float[2];
    public readonly int[] LongStalls = new int[2];

    /// <summary>By side: how often one man ran far towards the goal with the ball, through most of the other side.</summary>
    public readonly int[] Solos = new int[2];

    /// <summary>Outfield men of a team who are tired enough to be replaced five minutes before the end.</summary>
    public float Tired;

    public int FirstHalfGoals, ThroughBodies;

    /// <summary>Changes of the user's man in play, those to a man far from the ball, and those that took him out of a duel.</summary>
    public int Switches, FarSwitches, DuelSwitches;

    /// <summary>Kicks that the user asked of a man with the ball, those that never came though he kept it, and those against an opponent's legs.</summary>
    public int KicksAsked, DeafKicks, BlockedKicks;

    /// <summary>Seconds from an opponent's touch to the keys of defence, and changes of the keys that were soon taken back.</summary>
    public Mean KeyLag;
    public int KeyFlickers;

    public readonly List<Attempt> Attempts = [];

    /// <summary>Team-mates in the penalty area at a cross from play.</summary>
    public Mean MatesAtCross;

    /// <summary>Defenders behind the ball when it is in their own third before the box.</summary>
    public Mean BehindBall;

    /// <summary>Attackers without the ball whom nobody is near, within a shot's range, while the ball is before the goal.</summary>
    public Mean Unmarked;

    /// <summary>Metres from the back four up to its own side's ball, when that is at the halfway line and has been the side's for a while.</summary>
    public Mean LineBehindBall;

    /// <summary>Team-mates within a few metres of the man with the ball in the other half.</summary>
    public Mean Crowd;

    /// <summary>Men behind the ball when their side loses it around halfway, and mates about level or ahead of one who runs at the defence with it.</summary>
    public Mean Cover, Company;

    /// <summary>By side: how its men help the one on the ball, and each other in defence.</summary>
    public readonly Dictionary<string, Mean>[] Support = [[], []];

    /// <summary>Seconds for which a side keeps the ball, and how it loses it.</summary>
    public Mean Held;
    public readonly Dictionary<string, int> Losses = [];

    /// <summary>Goals, and balls out of play, by their origin; crosses by their end.</summary>
    public readonly Dictionary<string, int> Kinds = [], Outs = [], Crosses = [];

    /// <summary>What the first side's wingers did with the ball, how far each of their runs took it, and how fast they were.</summary>
    public readonly Dictionary<string, int> WingPlay = [];
    public Mean WingMetres, WingSpeed;

    /// <summary>Passes by kind: tried, arrived, the chance given to them, lost to a keeper, lost by going out of play.</summary>
    public readonly float[,] ByKind = new float[Enum.GetValues<KickKind>().Length, 5];

    /// <summary>Steps by where the side with the ball has it, in strips of a sixth from its own goal on.</summary>
    public readonly float[] Strips = new float[6];

    /// <summary>Steps by the ball's distance from the middle, in sixths of the half width.</summary>
    public readonly float[] Wings = new float[6];

    /// <summary>Metres run and steps spent in each job.</summary>
    public readonly double[,] Jobs = new double[Enum.GetValues<Job>().Length, 2];

    public int Goals => ScoreA + ScoreB;

    public void NoteSupport(Side side, string what, double value)
    {
        var mean = Support[side.Index].GetValueOrDefault(what);
        mean.Add(value);
        Support[side.Index][what] = mean;
    }

    public int Count(Func<Attempt, bool> test) => Attempts.Count(test);
}
