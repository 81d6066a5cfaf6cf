/*
 * Turns a tuning and a match length into the settings text. Of lists the usual pairs, puts those
 * of Trial behind them when ABTest.MatchConfigIndex is above 0, and writes them out in that order.
 * Trial must stay last, because it repeats keys such as max_physical_reaction_time and wins only
 * by coming later.
 */
using System.Globalization;
using System.Text;

namespace HV;

/// <summary>The engine's play settings as it reads them: a quoted key and a quoted value a line. Of equal keys the later counts.</summary>
internal static class MatchConfigText
{
    /// <summary>
    /// Both go out under ai_version. With the trial on, the text holds 106 and further down 107,
    /// and 107 counts.
    /// </summary>
    private const int UsualVersion = 106, TrialVersion = 107;

    /// <param name="minutes">How long the match really lasts.</param>
    public static string Of(MatchTuning t, float minutes)
    {
        (string Key, object Value)[] lines =
        [
            ("ai_keyboard", t.aiKeyboard), ("match_duration", minutes / 90), ("ballRadius", t.ballRadius),
            ("ai_new_mark_support", true), ("ai_attacking_run", t.ai_attack_run),
            ("formationDefYLength", 36), ("formationDefYLengthMin", 24),
            ("match_difficulty", t.match_difficult / 10), ("deflect_cheatoffset_scalar", "0.0"),
            ("auto_switch_player", t.autoSwitchPlayerLevel > 0), ("auto_switch_player_time_multiple", 10 - t.autoSwitchPlayerLevel),
            ("ai_version", UsualVersion),
            ("pass_auto_power", t.PowerAssist > 9), ("pass_auto_direction", t.DirectionAssist > 9),
            ("gameplay_shortpass_autopower", t.PowerAssist * .1f), ("gameplay_shortpass_autodirection", t.DirectionAssist * .1f),
            ("shot_desired_power_min", t.shot_desired_power_min),
            ("shoot_charge_max_time", t.shoot_charge_max_time), ("pass_charge_max_time", t.pass_charge_max_time),
            ("max_receiver_stopping_time", t.max_receiver_stopping_time), ("max_physical_reaction_time", t.max_physical_reaction_time),
            ("fatigue_factor_inv", t.fatigue_factor_inv), ("fatigue_stamina_factor", t.fatigue_stamina_factor), ("sliding_rate", t.sliding_rate),
            .. ABTest.MatchConfigIndex > 0 ? Trial : [],
        ];
        // Several values above are derived. Five minutes give a match_duration of 5 / 90, about
        // .056. A switch level of 7 gives true and a multiple of 3, level 0 gives false and 10. An
        // assist of 10 gives true and 1, an assist of 5 gives false and .5.
        var text = new StringBuilder(1024);
        // The invariant culture keeps the decimal point on machines that would write a comma.
        // Truth values are spelled out because .NET would write "True" with a capital. Very small
        // numbers get an exponent: .00003 becomes 3E-05.
        foreach (var (key, value) in lines)
            text.Append(CultureInfo.InvariantCulture, $"\"{key}\" \"{(value is bool yes ? yes ? "true" : "false" : value)}\"\n");
        return text.ToString();
    }

    /// <summary>A livelier game that is tried out remotely.</summary>
    private static (string, object)[] Trial =>
    [
        ("sprintVelocity", 9),
        ("interfere_attempt_strength", 1.5f), ("interfere_attempt_range", .3f),
        ("interfere_attempt_win_ball_base", .5), ("interfere_attempt_win_ball_range", .3f),
        ("dribble_safe_distance_min", 6f), ("dribble_safe_distance_max", 10f),
        ("human_shot_random_range", 3f), ("ai_shot_random_range", 2f),
        ("shot_power_easiness_base", 20f), ("shot_power_easiness_range", 20f),
        ("ballcontrol_power_multiplier_max", 1.375f), ("ballcontrol_power_multiplier_min", 1.275f),
        ("female_ballcontrol_power_multiplier_max", 1.35f), ("female_ballcontrol_power_multiplier_min", 1.25f),
        ("max_physical_reaction_time", 320), ("physical_velocity_effect_val", .2f),
        ("anim_body_outgoing_maxdeviation_shortpass", .5f), ("anim_body_outgoing_maxdeviation_highpass", .65f),
        ("anim_body_outgoing_maxdeviation_shot", .65f),
        ("ai_version", TrialVersion),
    ];
}
