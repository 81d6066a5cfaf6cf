namespace HV;

/// <summary>What is heard at the moments that the engine reports.</summary>
internal static class MatchSounds
{
    /// <summary>Heard where the ball is; one of several is drawn.</summary>
    public static readonly Dictionary<OpCode, string[]> keyValuePairs = new()
    {
        [OpCode.ScSfxHeader] = ["sfx_head"],
        [OpCode.ScSfxShortPass] = ["sfx_shortpass_1", "sfx_shortpass_2"],
        [OpCode.ScSfxHighPass] = ["sfx_highpass"],
        [OpCode.ScSfxLongPass] = ["sfx_highpass"],
        [OpCode.ScSfxShoot] = ["sfx_shoot"],
        [OpCode.ScSfxSliding] = ["sfx_tackle"],
        [OpCode.ScSfxDribble] = ["sfx_move_1", "sfx_move_2", "sfx_move_3", "sfx_move_4", "sfx_move_5", "sfx_move_6"],
        [OpCode.ScSfxDeflect] = ["sfx_head"],
        [OpCode.ScSfxWoodwork] = ["sfx_hit_goalpost"],
        [OpCode.ScSfxGoalnet] = ["sfx_net"],
        [OpCode.ScCommCatch] = ["sfx_catch_slow"],
    };

    /// <summary>Heard from everywhere.</summary>
    public static readonly Dictionary<OpCode, string[]> sound2D = new()
    {
        [OpCode.ScSfxFoul] = ["sfx_whistle_fault"],
        [OpCode.ScSfxFoulCard] = ["sfx_whistle_bigfault"],
        [OpCode.ScOffside] = ["sfx_whistle_fault"],
        [OpCode.ScCommOverSideline] = ["sfx_whistle_out"],
        [OpCode.ScSfxHalfTime] = ["sfx_whistle_halftime"],
        [OpCode.ScSfxFullTime] = ["sfx_whistle_end"],
    };
}
