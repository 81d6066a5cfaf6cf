using System.Numerics;

namespace Football;

/// <summary>Which man the user wants while his side is without the ball.</summary>
internal sealed class Switching(Match match)
{
    /// <summary>Seconds by which another man must be better placed; more while the user is busy with his own.</summary>
    private const float Better = 0.35f, BetterThanEngaged = 1;

    /// <summary>Whoever can get to a free ball first counts for more than all who can only close its taker down.</summary>
    private const float RaceBonus = 1.5f;

    /// <summary>The man to take over from the present one, if there is a clearly better one.</summary>
    public Man? Successor(Side side, Man? present, bool engaged)
    {
        if (Best(side, null, null, default) is not { } best || best == present) return null;
        if (present is null or { IsKeeper: true }) return best;
        var threat = match.Pressing.ThreatTo(side);
        var near = Calc.Distance(present.Position, match.Ball.Ground) < 3.5f && match.Owner is not null;
        var margin = near || engaged && match.Owner is not null ? BetterThanEngaged : Better;
        return Need(best, threat) < Need(present, threat) - margin ? best : null;
    }

    /// <summary>The best-placed man but for two; the stick decides between men who are about as good.</summary>
    public Man? Best(Side side, Man? present, Man? before, Vector2 stick)
    {
        var threat = match.Pressing.ThreatTo(side);
        Man? best = null;
        var soonest = 99f;
        foreach (var man in side.Men)
        {
            if (man.Off || man.IsKeeper || man == present || man == before) continue;
            var time = Need(man, threat);
            if (present is not null) time -= 0.4f * Calc.Dot(Calc.Unit(man.Position - present.Position), stick);
            if (time >= soonest) continue;
            soonest = time;
            best = man;
        }
        return best;
    }

    /// <summary>At the opponents' set piece: the man next to it, who is in the picture.</summary>
    public static Man Nearest(Side side, Vector2 spot)
    {
        var best = side.Keeper;
        foreach (var man in side.Men)
            if (!man.Off && (best.IsKeeper || Calc.Distance(man.Position, spot) < Calc.Distance(best.Position, spot) && !man.IsKeeper)) best = man;
        return best;
    }

    private float Need(Man man, Threat? threat)
    {
        if (threat is not { } opponent) return Movement.Time(man, match.Ball.Ground);
        if (!match.Pressing.CanWinRace(man, opponent)) return match.Pressing.Need(man, opponent);
        return man.BallTime + MathF.Max(man.BusyUntil - match.Now, 0) * Ball.Step - opponent.Wait - RaceBonus;
    }
}
