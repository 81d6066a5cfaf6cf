using EngineMessages;

namespace HV;

/// <summary>One key in the legend.</summary>
/// <param name="Arrows">The arrow keys for which a gamepad has its stick, alone or together with the function's key.</param>
internal readonly record struct LegendLine(InputFunction? Function, string Text, string Arrows = "")
{
    private static readonly Dictionary<LegendTopic, LegendLine[]> Lines = new()
    {
        [LegendTopic.Attack] = [new(null, "move", "← ↑ ↓ →"), new(InputFunction.Shortpass, "pass"), new(InputFunction.Shot, "shoot"),
            new(InputFunction.Sprint, "sprint"), new(InputFunction.Longpass, "through"), new(InputFunction.Highpass, "high_pass")],
        [LegendTopic.Defence] = [new(null, "move", "← ↑ ↓ →"), new(InputFunction.Pressure, "press"), new(InputFunction.Sliding, "tackle"),
            new(InputFunction.Sprint, "sprint"), new(InputFunction.Switch, "switch"), new(InputFunction.Teampressure, "team_press"),
            new(InputFunction.Keeperrush, "keeper_out")],
        [LegendTopic.SetPiece] = [new(null, "aim", "← ↑ ↓ →"), new(InputFunction.Shortpass, "pass"), new(InputFunction.Shot, "shoot"),
            new(InputFunction.Shortpass, "curl", "← →"), new(InputFunction.Highpass, "high_pass")],
        [LegendTopic.KickOff] = [new(null, "aim", "← ↑ ↓ →"), new(InputFunction.Shortpass, "kick_off")],
        [LegendTopic.ThrowIn] = [new(null, "aim", "← ↑ ↓ →"), new(InputFunction.Shortpass, "throw")],
        [LegendTopic.Penalty] = [new(null, "aim", "← ↑ ↓ →"), new(InputFunction.Shot, "shoot")],
        [LegendTopic.Save] = [new(null, "dive", "← →")],
        [LegendTopic.ShootOut] = [new(null, "aim", "← ↑ ↓ →"), new(InputFunction.Shot, "shoot"), new(null, "dive", "← →")],
    };

    /// <summary>The most needed first: a legend with few rows leaves out the last.</summary>
    public static LegendLine[] Of(LegendTopic topic) => Lines[topic];
}
