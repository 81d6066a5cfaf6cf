using System.Numerics;

namespace Football;

/// <summary>What the user's hands say: where his stick points, and which keys he holds.</summary>
internal sealed class Pad(Match match)
{
    /// <summary>Where the stick pointed when it was last meant for another man.</summary>
    private Vector2 before;

    /// <summary>On the pitch, 1 long when it is pushed all the way.</summary>
    public Vector2 Stick { get; private set; }

    /// <summary>As the game sends it, for what is aimed on the screen.</summary>
    public Vector2 Raw { get; private set; }

    /// <summary>Where he looks while he aims a set piece.</summary>
    public Vector2? Sight { get; private set; }

    public bool Sprint { get; private set; }
    public bool Press { get; private set; }
    public bool TeamPress { get; private set; }
    public bool KeeperRush { get; private set; }

    public bool Points => Calc.Length(Stick) > 0.1f;

    /// <summary>Metres a second at which his man shall run.</summary>
    public float Pace => Sprint ? 9.5f : 5.8f;

    /// <summary>The stick still points where the last pass went until the user means the new man with it.</summary>
    public bool PointsAnew => Points && Calc.Dot(Stick, before) < 0.8f;

    public void Move(float horizontal, float vertical)
    {
        Raw = new(horizontal, vertical);
        // the game sends his view in place of a resting stick; one that is moved comes at half its length
        if (Calc.Length(Raw) > 0.9f) Sight = Calc.Unit(new(horizontal, -vertical));
        Stick = Calc.Limit(new(2 * horizontal, -2 * vertical), 1);
        if (!Points) before = default;
    }

    public void Hold(InputFunction key, bool down)
    {
        switch (key)
        {
            case InputFunction.Sprint: Sprint = down; break;
            case InputFunction.Pressure: Press = down; break;
            case InputFunction.Teampressure: TeamPress = down; break;
            case InputFunction.Keeperrush: KeeperRush = down; break;
        }
    }

    /// <summary>The ball lies elsewhere now: he has not looked at it yet.</summary>
    public void ForgetSight() => Sight = null;

    /// <summary>What the stick says now was meant for the man before.</summary>
    public void Outdate() => before = Stick;

    /// <summary>Once it has led a man it goes on doing so, wherever it turns.</summary>
    public void Renew() => before = default;

    /// <summary>
    /// A stick still held for the pass back, or for the run towards the own goal,
    /// isn't meant for the keeper who has got the ball.
    /// </summary>
    public bool Means(Man man) => Points
        && (!man.IsKeeper || !match.Live || match.Holder == man || PointsAnew || Stick.X * man.Side.Direction > -0.3f);

    /// <summary>Where he wants this man to kick.</summary>
    public StickAim Aim(Man man) => Means(man) ? new(Calc.Unit(Stick))
        : new(match.Owner == man ? Calc.Unit(man.Way, man.Front) : man.Front, IsMeant: false);
}
