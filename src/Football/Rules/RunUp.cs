namespace Football;

/// <summary>The taker of a restart runs up and plays the ball.</summary>
internal sealed class RunUp(Match match, DeadBall restart)
{
    /// <summary>The standing foot comes down this far from the ball.</summary>
    private const float PlantedAt = 0.55f;

    /// <summary>Steps for a throw, and after which he kicks wherever he is.</summary>
    private const int Throw = 25, Longest = 200;

    private const float LongestThrow = 26;

    /// <summary>
    /// How fast he runs up, in metres a second, and what he is taken to run at least when he sets out.
    /// </summary>
    private const float ForShot = 5, ForPass = 4, Slowest = 1.5f;

    private int since;

    public void Start()
    {
        since = match.Now;
        if (restart.Kind == GameMode.KickOff) match.Tell(OpCode.ScSfxKickOff);
        if (restart.Kind == GameMode.ThrowIn) match.Swings.Start(restart.Taker, Throw);
    }

    /// <summary>True when he is at the ball.</summary>
    public bool Step()
    {
        var waited = match.Now - since;
        if (restart.Kind == GameMode.ThrowIn) return waited >= Throw;
        var taker = restart.Taker;
        // He runs through the ball, not up to it.
        taker.Cross(restart.Spot, restart.Kind is GameMode.Penalty or GameMode.FreeKick ? ForShot : ForPass);
        var left = Calc.Distance(taker.Position, restart.Spot) - PlantedAt;
        match.Swings.Expect(taker, (int)(left / MathF.Max(Calc.Length(taker.Velocity), Slowest) * 100));
        return (left < 0 && waited >= Kicks.Windup) || waited > Longest;
    }

    public void Strike()
    {
        var taker = restart.Taker;
        // A throw is short: it goes to the man, not to where he was running when it was decided.
        const float inTheAir = 0.4f;
        var mate = restart.Kind == GameMode.ThrowIn ? taker.Order.Receiver : null;
        if (mate is not null && Calc.Distance(mate.Position, restart.Spot) < LongestThrow)
            taker.Order.Target = mate.Position + mate.Velocity * inTheAir;
        match.Kicks.Strike(taker, restart.Kind);
        match.Flight.Indirect = restart.Indirect;
        if (restart.Kind == GameMode.Penalty) match.Saves.FacePenalty(restart.Side.Other.Keeper);
        if (match.Holder == taker) match.Holder = null;
    }
}
