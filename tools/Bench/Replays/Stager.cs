/*
 * Keeps a running match supplied with replay-worthy events and names each stoppage in Scene. Step
 * does the work once a frame: while play is live it times it, remembers the kind of kick, tries to
 * grant a pending wish to the man on the ball and, after PlaySeconds, lets Stage arrange the next
 * event. Stage either sets something up through Practice at once or leaves a wish, which Grant
 * fulfils in a later frame when position and speed allow.
 */
using System.Numerics;
using EngineMessages;
using Football;
using HV;

namespace Bench.Replays;

/// <summary>Gives both sides chance after chance, lets them play it out, and names what the next replay will show.</summary>
internal sealed class Stager
{
    private const float PlaySeconds = 9, FarShot = 18, Plain = .3f, Booked = .7f, SentOff = .97f, Running = 4;

    /// <summary>Aside and up from the middle of a goal line.</summary>
    private static readonly Vector2 Corner = new(3.2f, 2);

    private readonly TestSample game;
    private readonly Platform.Rng rng = new(Clock.Frame);
    /// <summary>
    /// Seconds of live play since the last stoppage or staged event. Zero means that the present
    /// stoppage has its name already.
    /// </summary>
    private float live;
    private int turn;
    private bool slid;
    private string shot = "";
    private Wish wanted;

    /// <summary>What the computer seldom does by itself.</summary>
    private enum Wish { None, FarShot, OwnGoal, Offside, RedSlide }

    public Stager(TestSample game) => this.game = game;

    /// <summary>The kind of the last stoppage, and the end of the pitch.</summary>
    public string Scene { get; private set; } = "";

    /// <summary>Call before every frame.</summary>
    public void Step()
    {
        EngineWork.Wait();
        if (game.CurrentState != AIMatchState.Runing || EngineWork.Resting is not { } match) return;
        if (!match.Live)
        {
            if (live > 0) Scene = $"{Stoppage(match)}-{(match.Ball.Position.X > 0 ? "right" : "left")}";
            live = 0;
            slid = false;
            return;
        }
        // Taken in each live frame, so that the kind of the last kick is still known when the
        // stoppage comes.
        shot = KindOfShot(match.Flight);
        live += Clock.Delta;
        if (wanted != Wish.None && match.Owner is { IsKeeper: false } man) Grant(match, man);
        if (live > PlaySeconds && match.Flight.Kind != KickKind.Shot) Stage(match);
    }

    /// <summary>
    /// A restart counts before a header, and a header before the distance. That is measured along
    /// the pitch to the nearer goal line, whatever the offset aside: 20 away is far, exactly 18 is
    /// near.
    /// </summary>
    private static string KindOfShot(Flight flight) => flight switch
    {
        { Restart: GameMode.Penalty } => "penalty",
        { Restart: GameMode.FreeKick } => "freekick",
        { Headed: true } => "header",
        _ => Pitch.HalfLength - MathF.Abs(flight.From.X) > FarShot ? "far" : "near",
    };

    /// <summary>
    /// The order decides. A slide staged here comes first, or its restart would be named by the
    /// cases below, and Indirect is asked before the free kick for the same reason.
    /// </summary>
    private string Stoppage(Football.Match match) => match.Restarts switch
    {
        _ when slid => "red",
        { Kind: GameMode.KickOff } => match.Periods.Goals is [.., { Own: true }] ? "goal-own" : $"goal-{shot}",
        { Indirect: true } => "offside",
        { Kind: GameMode.FreeKick or GameMode.Penalty } => match.Restarts.HasNews ? "card" : "foul",
        _ => "miss",
    };

    private void Grant(Football.Match match, Man man)
    {
        if (wanted == Wish.Offside)
        {
            if (PlayOffside(match, man)) wanted = Wish.None;
            return;
        }
        if (wanted == Wish.RedSlide)
        {
            if (man.Velocity.Length() < Running) return;
            SlideInto(match, man);
            (slid, wanted) = (true, Wish.None);
            return;
        }
        var goal = new Vector2(Pitch.HalfLength * man.Side.Direction * (wanted == Wish.OwnGoal ? -1 : 1), 0);
        var distance = Vector2.Distance(man.Position, goal);
        // An own goal needs a man within 18 of the goal, a far shot one between 20 and 26 away.
        // Otherwise the wish waits for a later frame.
        if (wanted == Wish.OwnGoal ? distance > FarShot : distance is < FarShot + 2 or > FarShot + 8) return;
        // The keeper nearest to this goal settles the side: if he stands at Y 1, the ball is
        // driven at Y -3.2 and height 2.
        var awayFromKeeper = match.Sides.Select(static side => side.Keeper.Position).MinBy(at => Vector2.Distance(at, goal)).Y > 0 ? -1 : 1;
        Practice.Drive(match, man, new Vector3(goal.X, Corner.X * awayFromKeeper, Corner.Y));
        wanted = Wish.None;
    }

    /// <summary>The foremost man is put beyond the line, and the ball is sent to him.</summary>
    private static bool PlayOffside(Football.Match match, Man passer)
    {
        var side = passer.Side;
        var line = match.Runs.OffsideLine(side);
        // Measured in the direction of attack. With Direction -1, a line of 25 and the passer at X
        // -10 the gap is 15, so the pass is on and the runner is put at X -28.
        if (line - passer.Position.X * side.Direction is < 10 or > 20 || line < 10) return false;
        var runner = side.Men.Where(man => !man.Off && man != passer).MaxBy(man => man.Position.X * side.Direction)!;
        runner.Put(runner.Position with { X = (line + 3) * side.Direction }, runner.Heading);
        match.Kicks.Decide(passer, new KickOrder { Kind = KickKind.Lofted, Target = runner.Position, Receiver = runner });
        return true;
    }

    /// <summary>An opponent comes from behind and goes down into him.</summary>
    private static void SlideInto(Football.Match match, Man victim)
    {
        var offender = victim.Side.Other.Men.Where(static man => !man.Off && !man.IsKeeper).MinBy(man => Vector2.Distance(man.Position, victim.Position))!;
        offender.Put(victim.Position - victim.Front, victim.Heading);
        // With the victim's own velocity he does not fall behind before the slide begins.
        offender.Velocity = victim.Velocity;
        match.Slides.Into(offender, victim);
        match.Referee.Foul(offender, victim, SentOff, hard: false);
    }

    private void Stage(Football.Match match)
    {
        var mine = rng.Value < .5f;
        var across = rng.Range(-1f, 1f);
        // Just above zero, so that a stoppage right after this still gets a name while the nine
        // seconds start anew.
        live = float.Epsilon;
        // A wish outlives its turn: the own goal of turn 7 can still be granted during 8 and 9,
        // until turn 10 replaces it.
        switch (turn++ % 12)
        {
            case 0 or 4 or 8: Practice.Give(match, GameMode.Corner, mine, new Vector2(0, across)); break;
            case 1 or 5 or 9: Practice.Give(match, GameMode.FreeKick, mine, new Vector2(36, 8 * across)); break;
            case 2: Practice.Give(match, GameMode.Penalty, mine, place: null); break;
            case 3: Practice.Foul(match, mine, rng.Value < .5f ? Plain : Booked); break;
            case 6: wanted = Wish.FarShot; break;
            case 7: wanted = Wish.OwnGoal; break;
            case 10: wanted = Wish.Offside; break;
            case 11: wanted = Wish.RedSlide; break;
            default: Practice.Give(match, GameMode.ThrowIn, mine, new Vector2(44, across)); break;
        }
    }
}
