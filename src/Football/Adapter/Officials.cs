namespace Football;

/// <summary>The referee follows play on the diagonal, the linesmen keep level with the offside lines.</summary>
internal sealed class Officials
{
    public const int Count = 3;

    private const float Line = 37.2f;

    private readonly Official referee = new(new(0, -14), linesman: false);
    private readonly Official near = new(new(30, -Line), linesman: true), far = new(new(-30, Line), linesman: true);
    private readonly Diagonal diagonal = new();
    private readonly Signals signals = new();

    public void Step(Match match)
    {
        signals.Step(match);
        // When the players are put in their places, the picture is cut anyway.
        var cut = match.Restarts is { Stage: Stage.Ready, Taker.Teleported: true, Kind: not GameMode.ThrowIn };
        var place = diagonal.Place(match, cut);
        var aim = signals.Whistling && !cut ? referee.Position : place;
        referee.Step(aim, Diagonal.Dodge(match, referee.Position, referee.Body.Velocity), match.Ball.Ground, cut);
        foreach (var side in match.Sides)
        {
            var x = Calc.Clamp(match.Runs.OffsideLine(side), 0, Pitch.HalfLength) * side.Direction;
            var linesman = side.Direction > 0 ? near : far;
            x = ClearOfTaker(match.Restarts, x, -side.Direction);
            linesman.Step(signals.Flagging(linesman.Position) && !cut ? linesman.Position : new(x, -Line * side.Direction), default, match.Ball.Ground, cut);
        }
    }

    /// <summary>At a corner on his side he stands back, out of the run-up and of the view from behind the ball.</summary>
    private static float ClearOfTaker(Restarts restart, float x, float touchline) =>
        restart is { Kind: GameMode.Corner, Stage: not Stage.Live } && restart.Spot.Y * touchline > 0 ? Calc.Clamp(x, -47, 47) : x;

    public BodyState Body(int i) => signals.Show(i, (i == 0 ? referee : i == 1 ? near : far).Body);
}
