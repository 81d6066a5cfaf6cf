namespace HV;

/// <summary>Values that shape how a match plays.</summary>
public sealed class MatchTuning
{
    /// <summary>The computer plays the user's side too.</summary>
    public bool aiKeyboard { get; set; }

    /// <summary>Metres.</summary>
    public float ballRadius { get; set; } = .13f;

    /// <summary>Minutes. Only developers set it; the engine is told the length that the settings give.</summary>
    public int match_duration { get; set; } = 5;

    /// <summary>The competition's, from 0, the easiest, to 10.</summary>
    public float match_difficult { get; set; }

    /// <summary>How strong home and away are, up to 1. Only shown to developers.</summary>
    public float[] player_ability { get; } = [1, .5f];

    /// <summary>How readily the game hands the user the next player, 0 to 10.</summary>
    public int autoSwitchPlayerLevel { get; set; } = 7;

    /// <summary>Help with the strength of passes, 0 to 10.</summary>
    public int PowerAssist { get; set; } = 10;

    /// <summary>Help with the direction of passes, 0 to 10.</summary>
    public int DirectionAssist { get; set; } = 10;

    public float shot_desired_power_min { get; set; } = .6f;

    /// <summary>Milliseconds.</summary>
    public int shoot_charge_max_time { get; set; } = 500;

    /// <summary>Milliseconds.</summary>
    public int pass_charge_max_time { get; set; } = 500;

    /// <summary>Seconds.</summary>
    public float max_receiver_stopping_time { get; set; } = .4f;

    /// <summary>Milliseconds.</summary>
    public float max_physical_reaction_time { get; set; } = 440;

    public bool ai_attack_run { get; set; }
    public float fatigue_factor_inv { get; set; } = .00003f;
    public float fatigue_stamina_factor { get; set; } = .8f;

    /// <summary>Exponent of the curve that turns abilities into the engine's values.</summary>
    public float ability_pow { get; set; } = 1;

    public float sliding_rate { get; set; } = 1;

    /// <summary>The values for a match of this difficulty, with those that are tried out remotely.</summary>
    public static MatchTuning For(float difficulty)
    {
        var easiest = difficulty == 0;
        var tuning = new MatchTuning { aiKeyboard = CommonConfig.AIKeyboard, match_difficult = difficulty, ability_pow = ABTest.MatchConfigIndex != 0 ? 2 : 1 };
        (tuning.fatigue_stamina_factor, tuning.fatigue_factor_inv) = ABTest.StaminaConfig switch
        {
            1 => (.8f, .00003f),
            2 => (.8f, easiest ? .000025f : .00003f),
            _ => (1, easiest ? .00002f : .00003f),
        };
        if (ABTest.InputTestConfig == 1) (tuning.PowerAssist, tuning.DirectionAssist, tuning.shot_desired_power_min) = (5, 7, .4f);
        return tuning;
    }

    public void RateTeams(CupMatchBase match, int userTeamId)
    {
        (player_ability[0], player_ability[1]) = (match.homeTeam.Ability / 100f, match.awayTeam.Ability / 100f);
        var help = Math.Max(3 - match_difficult, 0) * .025f;
        player_ability[userTeamId] = Math.Min(Math.Max(player_ability[userTeamId], .8f) + help, 1);
    }
}
