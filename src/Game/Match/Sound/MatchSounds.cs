namespace HV;

/// <summary>What is heard at the moments that the engine reports.</summary>
internal static class MatchSounds
{
    /// <summary>Heard where the ball is; one of several is drawn.</summary>
    public static readonly HVKeyValue_ListStrOpcode[] keyValuePairs =
    [
        new(["sfx_head"], OpCode.ScSfxHeader),
        new(["sfx_shortpass_1", "sfx_shortpass_2"], OpCode.ScSfxShortPass),
        new(["sfx_highpass"], OpCode.ScSfxHighPass),
        new(["sfx_highpass"], OpCode.ScSfxLongPass),
        new(["sfx_shoot"], OpCode.ScSfxShoot),
        new(["sfx_tackle"], OpCode.ScSfxSliding),
        new(["sfx_move_1", "sfx_move_2", "sfx_move_3", "sfx_move_4", "sfx_move_5", "sfx_move_6"], OpCode.ScSfxDribble),
        new(["sfx_head"], OpCode.ScSfxDeflect),
        new(["sfx_hit_goalpost"], OpCode.ScSfxWoodwork),
        new(["sfx_net"], OpCode.ScSfxGoalnet),
        new(["sfx_catch_slow"], OpCode.ScCommCatch),
    ];

    /// <summary>Heard from everywhere.</summary>
    public static readonly HVKeyValue_ListStrOpcode[] sound2D =
    [
        new(["sfx_whistle_fault"], OpCode.ScSfxFoul),
        new(["sfx_whistle_bigfault"], OpCode.ScSfxFoulCard),
        new(["sfx_whistle_fault"], OpCode.ScOffside),
        new(["sfx_whistle_out"], OpCode.ScCommOverSideline),
        new(["sfx_whistle_engagement"], OpCode.SNotifyStartSetPieceEvent),
        new(["sfx_whistle_halftime"], OpCode.ScSfxHalfTime),
        new(["sfx_whistle_end"], OpCode.ScSfxFullTime),
    ];
}
