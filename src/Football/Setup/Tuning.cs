using System.Globalization;

namespace Football;

/// <summary>The gameplay values that the game sends as text: lines of a quoted key and a quoted value, the last of equal keys wins.</summary>
internal sealed class Tuning
{
    private readonly Dictionary<string, string> values = [];

    public Tuning(string text)
    {
        foreach (var line in text.Split('\n'))
        {
            var parts = line.Split('"');
            if (parts.Length >= 4) values[parts[1]] = parts[3];
        }
        Version = (int)Number("ai_version", 106);
        Minutes = Calc.Clamp(90 * Number("match_duration", 5 / 90f), 0.5f, 90);
        ByLength = new(Calc.Clamp(Calc.Log(11 / Minutes) / Calc.Log(11 / 5f), -1, 2));
        BallRadius = Calc.Clamp(Number("ballRadius", 0.13f), 0.05f, 0.3f);
        Difficulty = Calc.Clamp01(Number("match_difficulty", 0.6f));
        ComputerPlaysAll = Flag("ai_keyboard", false);
        MarkMen = Flag("ai_new_mark_support", true);
        AttackingRuns = Flag("ai_attacking_run", false);
        DefendingWidth = Calc.Clamp(Number("formationDefYLength", 36), 10, 70);
        DefendingWidthLeast = Calc.Clamp(Number("formationDefYLengthMin", 24), 5, DefendingWidth);
        AutoSwitch = Flag("auto_switch_player", true);
        AutoSwitchDelay = Calc.Clamp(Number("auto_switch_player_time_multiple", 3), 0, 10);
        PassPowerHelp = Flag("pass_auto_power", true) ? 1 : Calc.Clamp01(Number("gameplay_shortpass_autopower", 1));
        PassAimHelp = Flag("pass_auto_direction", true) ? 1 : Calc.Clamp01(Number("gameplay_shortpass_autodirection", 1));
        LeastShotPower = Calc.Clamp01(Number("shot_desired_power_min", 0.6f));
        ShotCharge = Steps("shoot_charge_max_time");
        PassCharge = Steps("pass_charge_max_time");
        ReceiverWait = Calc.Clamp(Number("max_receiver_stopping_time", 0.4f), 0, 2);
        SlowestReaction = Calc.Clamp(Number("max_physical_reaction_time", 440), 120, 1000) / 1000;
        FatigueFactor = Calc.Clamp(Number("fatigue_factor_inv", 0.00003f), 0, 0.001f);
        FatiguePace = 1.05f * Maths.Exp(0.98f * Calc.Log(5 / Minutes));
        StaminaFactor = Calc.Clamp01(Number("fatigue_stamina_factor", 1));
        SlidingRate = Calc.Clamp(Number("sliding_rate", 1), 0, 5);
        LungeMetres = Calc.Clamp(Number("deflect_cheatoffset_scalar", 0), 0, 1);
        TackleReach = Calc.Clamp(Number("interfere_attempt_range", 0.3f), 0, 1);
        TackleTries = Calc.Clamp(Number("interfere_attempt_strength", 1.5f), 0.1f, 10);
        TackleBase = Calc.Clamp01(Number("interfere_attempt_win_ball_base", 0.5f));
        TackleRange = Calc.Clamp01(Number("interfere_attempt_win_ball_range", 0.3f));
        CloseControlWithin = Calc.Clamp(Number("dribble_safe_distance_min", 6), 0, 20);
        LongTouchesBeyond = Calc.Clamp(Number("dribble_safe_distance_max", 10), CloseControlWithin + 0.1f, 40);
        UserShotSpread = Calc.Clamp(Number("human_shot_random_range", 2), 0, 10) / 2;
        ComputerShotSpread = Calc.Clamp(Number("ai_shot_random_range", 2), 0, 10) / 2;
        EasyShotSpeed = Calc.Clamp(Number("shot_power_easiness_base", 20), 5, 40);
        EasyShotRange = Calc.Clamp(Number("shot_power_easiness_range", 20), 0, 40);
        PushMost = new(Push("ballcontrol_power_multiplier_max", 1.375f), Push("female_ballcontrol_power_multiplier_max", 1.35f));
        PushLeast = new(Push("ballcontrol_power_multiplier_min", 1.275f), Push("female_ballcontrol_power_multiplier_min", 1.25f));
        ShortPassTurn = Turn("anim_body_outgoing_maxdeviation_shortpass", 0.5f);
        HighPassTurn = Turn("anim_body_outgoing_maxdeviation_highpass", 0.65f);
        ShotTurn = Turn("anim_body_outgoing_maxdeviation_shot", 0.65f);
    }

    public int Version { get; }

    /// <summary>Length of the match in minutes of play.</summary>
    public float Minutes { get; }

    /// <summary>Match milliseconds that pass in one step.</summary>
    public float ClockPerStep => 900 / Minutes;

    public float BallRadius { get; }
    public float Difficulty { get; }
    public bool ComputerPlaysAll { get; }
    public bool MarkMen { get; }
    public bool AttackingRuns { get; }
    public float DefendingWidth { get; }
    public float DefendingWidthLeast { get; }
    public bool AutoSwitch { get; }
    public float AutoSwitchDelay { get; }
    public float PassPowerHelp { get; }
    public float PassAimHelp { get; }
    public float LeastShotPower { get; }
    public int ShotCharge { get; }
    public int PassCharge { get; }
    public float ReceiverWait { get; }
    public float SlowestReaction { get; }
    public float FatigueFactor { get; }

    /// <summary>Lets a match of any length tire as one of five minutes does. In a longer one men run less in a minute.</summary>
    public float FatiguePace { get; }

    public float StaminaFactor { get; }
    public float SlidingRate { get; }
    public float LungeMetres { get; }
    public float TackleReach { get; }
    public float TackleTries { get; }
    public float TackleBase { get; }
    public float TackleRange { get; }
    public float CloseControlWithin { get; }
    public float LongTouchesBeyond { get; }
    public float UserShotSpread { get; }
    public float ComputerShotSpread { get; }
    public float EasyShotSpeed { get; }
    public float EasyShotRange { get; }

    /// <summary>How much faster than himself a dribbler pushes the ball, men's and women's value.</summary>
    public ByGender PushMost { get; }
    public ByGender PushLeast { get; }

    /// <summary>The largest angle between body and kick, in radians; beyond it a man turns first.</summary>
    public float ShortPassTurn { get; }
    public float HighPassTurn { get; }
    public float ShotTurn { get; }

    public ByLength ByLength { get; }

    public float TopSpeed(float velocity)
    {
        var effect = Calc.Clamp01(Number("physical_velocity_effect_val", 0.196f));
        return Calc.Clamp(Number("sprintVelocity", 9.2f), 5, 12) * (1 - effect * (1 - velocity));
    }

    private float Number(string key, float missing) =>
        values.TryGetValue(key, out var text)
        && float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? value : missing;

    private bool Flag(string key, bool missing) =>
        values.TryGetValue(key, out var text) ? text.Equals("true", StringComparison.OrdinalIgnoreCase) : missing;

    private int Steps(string key) => (int)Calc.Clamp(Number(key, 500) / 10, 1, 500);

    private float Push(string key, float missing) => Calc.Clamp(Number(key, missing), 1.05f, 2);

    private float Turn(string key, float missing) => Calc.Clamp01(Number(key, missing)) * Maths.Pi;
}
