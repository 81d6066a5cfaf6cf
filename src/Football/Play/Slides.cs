using System.Numerics;

namespace Football;

/// <summary>Sliding tackles: all or nothing.</summary>
internal sealed class Slides(Match match)
{
    /// <summary>Steps for which he slides, and until he is up again.</summary>
    private const int SlideSteps = 45, DownSteps = 115;

    /// <summary>Metres from his body to his foot, and from there to the ball or the man whom he takes along.</summary>
    private const float Foot = 0.7f, AtBall = 0.65f, AtMan = 0.5f;

    /// <summary>The computer slides when the ball is about to get away from it.</summary>
    public bool Chooses(Man man, Man owner)
    {
        // Metres to where the ball will be in a moment, and metres a second: nobody slides in a walk.
        const float soon = 0.2f, nearest = 1.3f, farthest = 2.4f, run = 4, fromBehind = 0.3f;
        if (man.Job != Job.Press || man == match.User.Selected || man.IsKeeper) return false;
        var distance = Calc.Length(match.Ball.Ground + owner.Velocity * soon - man.Position);
        if (distance is < nearest or > farthest) return false;
        if (Calc.Length(man.Velocity) < run || Calc.Length(owner.Velocity) < run) return false;
        var care = Bodies.Shields(owner, man, match.Ball) ? fromBehind : 1;
        return match.Luck.Chance(care * match.ByLength.SlideRate * match.Tuning.SlidingRate * Ball.Step);
    }

    /// <summary>To where the ball will be when his foot gets there.</summary>
    public Vector2 Way(Man man)
    {
        const float speed = 6, soonest = 0.05f, latest = 0.4f;
        var lead = Calc.Clamp((Calc.Distance(man.Position, match.Ball.Ground) - Foot) / speed, soonest, latest);
        return Calc.Unit(Calc.Flat(match.Path.After(lead, match.Now)) - man.Position, man.Front);
    }

    public void Start(Man man, Vector2 way)
    {
        const float faster = 1, slowest = 6.5f;
        if (man.BusyUntil > match.Now) return;
        man.Velocity = way * MathF.Max(Calc.Dot(man.Velocity, way) + faster, slowest);
        man.Heading = Calc.Angle(way);
        man.SlideUntil = match.Now + SlideSteps;
        man.SlideSpent = false;
        man.BusyUntil = match.Now + DownSteps;
        man.Act(BodyAction.Slide, 12, DownSteps, match.Ball.Position);
        match.Tell(OpCode.ScSfxSliding);
    }

    /// <summary>He goes down only to take the man.</summary>
    public void Into(Man man, Man victim)
    {
        man.BusyUntil = match.Now;
        Start(man, Calc.Unit(victim.Position - man.Position, man.Front));
        man.SlideSpent = true;
        Tell(man, victim);
    }

    /// <summary>He is on his way: the first that he meets, ball or man, ends it.</summary>
    public void Step(Man man)
    {
        const float low = 0.6f;
        if (man.SlideSpent) return;
        var foot = man.Position + man.Front * Foot;
        var atBall = Calc.Distance(foot, match.Ball.Ground) < AtBall && match.Ball.Position.Z < low;
        if (atBall && match.Holder is null) PlayBall(man);
        else if (match.Owner is { } owner && owner.Side != man.Side && Calc.Distance(foot, owner.Position) <= AtMan)
            Fell(man, owner);
    }

    private void PlayBall(Man man)
    {
        const float speed = 7;
        man.SlideSpent = true;
        if (match.Owner is { } owner && owner.Side != man.Side)
        {
            Tell(man, owner);
            match.Touches.Dispossess(owner, Duels.StumbleSteps);
        }
        match.Tell(OpCode.ScCommInterfere);
        man.LastTouch = match.Now;
        match.Touches.Knock(man, man.Front, speed);
        match.NewPath();
    }

    /// <summary>It is hardly ever a small foul, and a little worse from behind.</summary>
    private void Fell(Man man, Man victim)
    {
        const int down = 110;
        const float least = 0.15f, share = 0.75f, worse = 0.08f, sameWay = 0.5f;
        man.SlideSpent = true;
        Tell(man, victim);
        var fromBehind = Calc.Dot(man.Front, victim.Front) > sameWay;
        victim.BusyUntil = match.Now + down;
        victim.Act(BodyAction.FallForward, 10, down, default);
        var severity = least + share * match.Referee.DrawSeverity() + (fromBehind ? worse : 0);
        match.Referee.Foul(man, victim, severity, hard: true);
    }

    private void Tell(Man man, Man victim)
    {
        match.Tell(OpCode.ScPlayerSliding, man.EngineId);
        match.Tell(OpCode.ScPlayerSlided, victim.EngineId);
    }
}
