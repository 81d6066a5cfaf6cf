using System.Numerics;

namespace Football;

/// <summary>What the men around him mean for one body.</summary>
internal struct Company
{
    /// <summary>How far he must give way.</summary>
    public Vector2 Room;

    /// <summary>The way to the nearest opponent within arm's length.</summary>
    public Vector2? Nearest;

    public void Meet(Vector2 way)
    {
        if (Nearest is not { } other || Calc.Length(way) < Calc.Length(other)) Nearest = way;
    }
}
