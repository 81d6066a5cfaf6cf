namespace Football;

/// <summary>What the level of difficulty makes of the user's opponents.</summary>
internal sealed class Level(Match match)
{
    /// <summary>The user's team-mates, and both sides without a user, are neither poor nor perfect.</summary>
    private const float Usual = 0.6f;

    /// <summary>How well the computer plays a side.</summary>
    public float Of(Side side)
    {
        var meetsUser = match.Setup.UserTeam >= 0 && !match.User.Owns(side);
        return meetsUser ? Opponents(match.Tuning.Difficulty) : Usual;
    }

    /// <summary>The lowest level is easy, but no walk-over, and the steps are even.</summary>
    private static float Opponents(float level) => 0.445f + (0.5f + 0.26f * level * level) * level;

    /// <summary>What the level adds to the edge of the user's opponent; about nothing at the middle one.</summary>
    public float Handicap(Side side) => (Of(side) - Usual) * 2;

    /// <summary>
    /// What poor opponents add to reactions and errors, and good ones take off: 1 at the usual level.
    /// </summary>
    public float Slowness(Side side) => Calc.Mix(1.3f, 0.8f, Of(side));

    /// <summary>
    /// How much a user who comes within a step or two flusters a passer, 0 to 1:
    /// poor opponents a lot, average ones not at all.
    /// </summary>
    public float Flusters(Man? presser, Man passer)
    {
        if (presser is null || presser.Side == passer.Side || !match.Live || match.Holder == passer) return 0;
        var near = Calc.Clamp01(1.5f - 0.5f * Calc.Distance(presser.Position, passer.Position));
        return near * Calc.Clamp01(1 - 2 * match.Tuning.Difficulty);
    }
}
