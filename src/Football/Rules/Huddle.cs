using System.Numerics;

namespace Football;

/// <summary>The scorer's mates come to his sides as the game's scene lets him end his show, and leave him free to its camera.</summary>
internal sealed class Huddle
{
    /// <summary>Metres to his left and ahead of him. Those in the first places take him in their arms, the others crowd round.</summary>
    private static readonly Vector2[] Places =
    [
        new(0.62f, 0.17f), new(-0.63f, 0.15f), new(0.05f, -0.7f), new(1.35f, -0.5f), new(-1.4f, -0.6f),
        new(0.8f, -1.35f), new(-0.75f, -1.45f), new(2.1f, -1.1f), new(-2.2f, -1.3f), new(0.1f, -2.1f),
    ];

    private static readonly BodyAction[] Standing = [BodyAction.Embrace, BodyAction.Clasp, BodyAction.Shake];
    private static readonly BodyAction[] Kneeling = [BodyAction.Pat, BodyAction.Pat, BodyAction.Pat];
    private static readonly BodyAction[] Cheers = [BodyAction.Joy, BodyAction.JoyFist, BodyAction.Clap];

    /// <summary>Those beside him look at a point so far before him.</summary>
    private const float SharedSight = 0.7f;
    private const int Beside = 2;

    /// <summary>Metres a second with start and stop, and the seconds until his arms are up.</summary>
    private const float Speed = 5, Lifting = 1.35f;

    /// <summary>Metres to his place at which he stands, takes the scorer in his arms, turns to him, and cheers.</summary>
    private const float There = 0.12f, ArmsLength = 0.22f, Turning = 0.35f, Nearby = 2.5f;

    private const float Pace = 7.5f, Slow = 1, Room = 0.8f;

    /// <summary>The game's camera sees him over the grass round a point so far before him. Who comes from there runs round it.</summary>
    private const float StageAhead = 4, StageRoom = 3.5f;

    private const int Long = 10000;

    private readonly Vector2 front;
    private readonly BodyAction[] touches;
    private readonly List<Man> guests = [];
    private readonly float stepBack;
    private readonly int runAt;

    /// <param name="place">Where he ends it, looking to the front.</param>
    /// <param name="at">The step at which he is ready for them.</param>
    public Huddle(Man scorer, Vector2 place, Vector2 front, int at, bool onKnees)
    {
        (Place, this.front, touches) = (place, front, onKnees ? Kneeling : Standing);
        stepBack = Calc.Distance(scorer.Position, place) + 1;
        runAt = at - (int)((stepBack / Speed + Lifting) / Ball.Step);
        var mates = scorer.Side.Men.Where(man => man != scorer && !man.Off && !man.IsKeeper).ToList();
        for (var i = 0; i < Places.Length && mates.Count > 0; i++)
        {
            guests.Add(mates.MinBy(man => Calc.Distance(man.Position, PlaceOf(i)))!);
            mates.Remove(guests[i]);
        }
    }

    public Vector2 Place { get; }

    /// <summary>They stay behind him until he is nearly ready. He himself is shown by the game, and only keeps his place here.</summary>
    public void Lead(Man man, int now)
    {
        var number = guests.IndexOf(man);
        if (number < 0)
        {
            man.Go(Place, Pace);
            return;
        }
        var waits = now < runAt;
        var spot = PlaceOf(number) - (waits ? front * stepBack : default);
        var distance = Calc.Distance(man.Position, spot);
        var embraces = !waits && number < touches.Length;
        Move(man, spot, distance, Place + front * (number < Beside ? SharedSight : 0));
        if (embraces && distance < ArmsLength) Show(man, touches[number], left: number % 2 == 1);
        else if (distance < Nearby && (!embraces || Calc.Length(man.Velocity) < Slow))
            Show(man, Cheers[(number + man.Slot) % Cheers.Length], left: false);
    }

    /// <summary>Nobody runs through the scorer or between him and the camera, and everybody turns to him as he arrives.</summary>
    private void Move(Man man, Vector2 spot, float distance, Vector2 sight)
    {
        var isBeforeHim = Calc.Dot(man.Position - Place, front) > Room;
        var (avoided, room) = isBeforeHim ? (Place + front * StageAhead, StageRoom) : (Place, Room);
        var way = Movement.Round(man.Position, Calc.Unit(spot - man.Position), avoided, room);
        if (distance > Turning) man.Go(man.Position + way * distance, Pace);
        else man.Go(distance > There ? spot : man.Position, Pace, sight);
    }

    private static void Show(Man man, BodyAction action, bool left)
    {
        if (man.Action != action) man.Act(action, 0, Long, default, left);
    }

    private Vector2 PlaceOf(int number) => Place + Calc.Left(front) * Places[number].X + front * Places[number].Y;
}
