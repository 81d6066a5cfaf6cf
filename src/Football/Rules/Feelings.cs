using System.Numerics;

namespace Football;

/// <summary>What men show between the whistle and the restart: joy, despair, protest.</summary>
internal sealed class Feelings(Match match)
{
    private const int JoySteps = 380, RunSteps = 170, KneelSteps = 230, BeatenSteps = 170;

    private Man? scorer, complainer;
    private Vector2 corner;
    private int since;

    public void Score(Man man)
    {
        scorer = man;
        since = match.Now;
        corner = JoyPlace(man.Position);
        if (man.Side.Other.Keeper is { Action: BodyAction.KeeperLow or BodyAction.KeeperMid or BodyAction.KeeperHigh } beaten)
        {
            beaten.ActionLength += BeatenSteps;
            beaten.BusyUntil += BeatenSteps;
        }
        foreach (var loser in man.Side.Other.Men)
            if (match.Luck.Chance(0.35f)) Show(loser, loser.IsKeeper ? BodyAction.Despair : BodyAction.HandsOnHips, 220);
            else Show(loser, BodyAction.HeadDown, 300);
    }

    /// <summary>A period is over: they make for the tunnel, and after the last one they show how it went.</summary>
    public void WalkOff(bool final)
    {
        foreach (var man in match.Men)
        {
            man.Go(new(0, -Pitch.HalfWidth), 1.3f);
            var lead = man.Side.Score - man.Side.Other.Score;
            if (final && lead != 0) Show(man, lead < 0 ? BodyAction.HeadDown : man.Slot % 2 == 0 ? BodyAction.Joy : BodyAction.Clap, 280);
        }
    }

    public void Miss(Man man) => Show(man, BodyAction.Despair, 170);

    /// <summary>He is still in his tackle, and complains when it is over.</summary>
    public void Complain(Man man) => complainer = man;

    /// <summary>A fouled man goes down, unless it was next to nothing, and stays there the longer the harder he was hit.</summary>
    public void Suffer(Man man, float severity)
    {
        const float nothing = 0.12f;
        if (man.Off || severity < nothing) return;
        var down = 110 + (int)(severity * 130);
        if (man.Action == BodyAction.FallForward) man.ActionLength = man.ActionStep + down;
        else man.Act(Calc.Length(man.Velocity) > 3 ? BodyAction.FallForward : BodyAction.FallSide, 10, down, default, man.Index % 2 == 0);
        man.BusyUntil = match.Now + man.ActionLength - man.ActionStep;
    }

    private static void Show(Man man, BodyAction action, int length)
    {
        if (!man.Off && man.Action == BodyAction.None) man.Act(action, 0, length, default);
    }

    /// <summary>The scorer runs towards the touchline, to the same place as in the game's own scene.</summary>
    private static Vector2 JoyPlace(Vector2 from)
    {
        float far = MathF.Abs(from.X), wide = MathF.Abs(from.Y), end = MathF.Sign(from.X), side = from.Y < 0 ? -1 : 1;
        if (wide < 24) return new(from.X + (far < 43 ? 4 : -4) * end, 28 * side);
        var gap = wide - 34;
        var along = MathF.Sqrt(MathF.Max(0, 64 - gap * gap));
        return new(from.X + (far + 6 + along < 54 ? along : -along) * end, 34 * side);
    }

    /// <summary>Moves a man who celebrates; the others go back to their places.</summary>
    public bool Lead(Man man)
    {
        if (man == complainer && man.Action == BodyAction.None)
        {
            Show(man, BodyAction.Protest, 150);
            complainer = null;
        }
        if (scorer is null || match.Now - since > JoySteps) scorer = null;
        if (scorer is null || man.Side != scorer.Side || man.IsKeeper || Calc.Distance(man.Position, corner) > 55) return false;
        if (man == scorer) Celebrate(man);
        else Join(man);
        return true;
    }

    /// <summary>He runs with his arms wide or a fist in the air, and some end on their knees.</summary>
    private void Celebrate(Man man)
    {
        man.Go(corner, 7);
        if (since % 3 > 0 && match.Now - since > RunSteps && Calc.Length(man.Velocity) > 5)
        {
            man.Act(BodyAction.KneeSlide, 0, KneelSteps, default);
            man.BusyUntil = match.Now + KneelSteps;
        }
        else if (Calc.Distance(man.Position, corner) > 1) Show(man, since % 2 == 0 ? BodyAction.JoyWings : BodyAction.JoyFist, 150);
        else Show(man, BodyAction.Joy, 150);
    }

    /// <summary>The others gather round him.</summary>
    private void Join(Man man)
    {
        var spot = scorer!.Position + Calc.Direction(man.Slot * 0.6f) * (1.3f + man.Slot % 3 * 0.5f);
        if (Calc.Distance(man.Position, spot) > 1)
        {
            man.Go(spot, 6.5f);
            if (man.Slot % 3 == 0) Show(man, BodyAction.JoyFist, 150);
            return;
        }
        man.Go(man.Position, 0, scorer.Position);
        Show(man, man.Slot % 2 == 0 ? BodyAction.Joy : BodyAction.JoyFist, 150);
    }

    public void Forget() => scorer = complainer = null;
}
