using System.Numerics;

namespace Football;

/// <summary>Runs with the ball down the wing: there is room for them, so that speed counts.</summary>
internal static class Races
{
    /// <summary>The wing begins so many metres from the middle.</summary>
    private const float Wing = 15;

    /// <summary>How sure the carrier is to outrun the opponent before him down the wing: 0 if he is hardly quicker, 1 if he leaves him behind.</summary>
    public static float Advantage(Man man, Vector2 way)
    {
        // In metres a second; a smaller lead tempts nobody.
        const float least = 0.2f, most = 0.6f, start = 0.3f;
        if (MathF.Abs(man.Position.Y) < Wing || way.X * man.Side.Direction < 0.6f || Rival(man) is not { } rival) return 0;
        var lead = man.TopSpeed - rival.TopSpeed + start * (man.Acceleration - rival.Acceleration);
        return Calc.Clamp01((lead - least) / (most - least));
    }

    /// <summary>The nearest opponent who isn't passed yet.</summary>
    private static Man? Rival(Man man)
    {
        const float passed = 3;
        Man? rival = null;
        var nearest = 25f;
        foreach (var other in man.Side.Other.Men)
        {
            if (other.Off || other.IsKeeper || (man.Position.X - other.Position.X) * man.Side.Direction > passed) continue;
            var distance = Calc.Distance(other.Position, man.Position);
            if (distance >= nearest) continue;
            nearest = distance;
            rival = other;
        }
        return rival;
    }

    /// <summary>Nobody stands where the carrier wants to run.</summary>
    public static bool IsFree(Man man, Vector2 way)
    {
        const float look = 9, room = 1.8f;
        foreach (var other in man.Side.Other.Men)
        {
            if (other.Off) continue;
            var aside = Calc.DistanceToStretch(other.Position, man.Position, man.Position + way * look, out var along);
            if (aside < room && along > 0.1f) return false;
        }
        return true;
    }
}
