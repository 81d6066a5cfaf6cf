using System.Numerics;

namespace Football;

/// <summary>How the user's man takes the ball along.</summary>
internal sealed class Carrying(Match match, Pad pad, Wishes wishes)
{
    /// <summary>
    /// Who has taken the ball from an opponent goes on with it for so many
    /// steps until the stick leads him, and how fast.
    /// </summary>
    private const int CarrySteps = 120;
    private const float CarryPace = 3.5f;

    private int carriesUntil;

    /// <summary>The step in which he got the ball.</summary>
    public int Since { get; private set; }

    /// <summary>Where he has been with the ball in the last seconds, on average.</summary>
    public Vector2 Haunt { get; private set; }

    /// <summary>He has had the ball for a while and got nowhere with it; good opponents notice sooner.</summary>
    public bool Dawdles(Man man)
    {
        // Seconds until the poorest and the best notice. Who gets on with the ball leaves its haunt at this pace.
        const float poorest = 3, best = 0.8f, pace = 2.5f, farthest = 7;
        var held = (match.Now - Since) * Ball.Step;
        if (held <= Calc.Mix(poorest, best, match.Tuning.Difficulty)) return false;
        return Calc.Distance(man.Position, Haunt) < MathF.Min(pace * held, farthest);
    }

    public void Begin(Man man)
    {
        Since = match.Now;
        Haunt = man.Position;
        carriesUntil = man.Action == BodyAction.StandTackle ? match.Now + CarrySteps : 0;
        if (man.IsKeeper)
        {
            pad.Outdate();
            man.Way = new(man.Side.Direction, 0);
        }
        Direct(man);
    }

    public void Lead(Man man)
    {
        // It follows him within about three seconds.
        Haunt += (man.Position - Haunt) * (0.33f * Ball.Step);
        Direct(man);
    }

    private void Direct(Man man)
    {
        if (pad.Means(man))
        {
            man.Way = Dribbling.AlongLine(man, Calc.Unit(AimsInRun(man) ? man.Velocity : pad.Stick));
            man.WayPace = pad.Pace;
            if (man.IsKeeper) pad.Renew();
        }
        else if (match.Now < carriesUntil) CarryOn(man);
        else man.WayPace = 0;
    }

    /// <summary>
    /// While he draws back for a shot or a high ball the stick only aims, as far as he can kick without turning.
    /// </summary>
    private bool AimsInRun(Man man)
    {
        const int longest = 70;
        const float run = 3, aside = -0.2f;
        return wishes.IsCharging && wishes.HeldFor < longest
            && Calc.Length(man.Velocity) > run && Calc.Dot(Calc.Unit(man.Velocity), pad.Stick) > aside;
    }

    /// <summary>The opponents are still around the ball that he has won: it doesn't stay there.</summary>
    private void CarryOn(Man man)
    {
        const int rethink = 40;
        if ((carriesUntil - match.Now) % rethink == 0) man.Way = WayOut(man);
        man.WayPace = CarryPace;
    }

    /// <summary>Where the next metres are free, forward if he can and without much of a turn.</summary>
    private static Vector2 WayOut(Man man)
    {
        const float step = 1.3f, metres = 4, enough = 3, forward = 0.5f, turning = 0.4f;
        var best = man.Front;
        var most = -9f;
        for (var i = 0; i < 8; i++)
        {
            var way = Calc.Direction(i * Maths.Pi / 4);
            var end = man.Position + way * metres;
            var start = man.Position + way * step;
            var room = man.Side.Other.DistanceTo(start, enough) + man.Side.Other.DistanceTo(end, enough);
            var value = room + forward * way.X * man.Side.Direction + turning * Calc.Dot(way, man.Front);
            if (end != Pitch.Inside(end, 1) || value <= most) continue;
            most = value;
            best = way;
        }
        return best;
    }
}
