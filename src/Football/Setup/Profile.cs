namespace Football;

/// <summary>What a footballer can do, as sent by the game; attributes run from 0 to 1.</summary>
internal sealed class Profile
{
    private const float Unknown = 0.5f;

    public Profile(PlayerData data, Tuning tuning)
    {
        Id = data.Playerid;
        Rating = data.BaseStat > 0 ? Safe(data.BaseStat, 0, 1, Unknown) : Unknown;
        Height = data.Height > 0 ? Safe(data.Height, 1.4f, 2.2f, 1.8f) : 1.8f;
        Female = data.Gender == Gender.Female;
        Goalkeeper = data.Role == (int)HVLevel.PlayerRole.GK;
        Fatigue = Safe(data.Fatigue, 0, 1, 0);

        float Value(PlayerProperty key, float most = 1) =>
            data.Properties.TryGetValue((int)key, out var value) ? Safe(value, 0, most, Unknown) : Unknown;

        Balance = Value(PlayerProperty.PhysicalBalance);
        Reaction = Value(PlayerProperty.PhysicalReaction);
        Stamina = Value(PlayerProperty.PhysicalStamina, 2);
        Agility = Value(PlayerProperty.PhysicalAgility);
        ShotPower = Value(PlayerProperty.PhysicalShotpower);
        Tackle = Value(PlayerProperty.TechnicalStandingtackle);
        Control = Value(PlayerProperty.TechnicalBallcontrol);
        Dribble = Value(PlayerProperty.TechnicalDribble);
        ShortPass = Value(PlayerProperty.TechnicalShortpass);
        HighPass = Value(PlayerProperty.TechnicalHighpass);
        Shot = Value(PlayerProperty.TechnicalShot);
        Volley = Value(PlayerProperty.TechnicalVolley);
        Positioning = Value(PlayerProperty.MentalDefensivepositioning);
        Vision = Value(PlayerProperty.MentalVision);
        Heading = Calc.Clamp01((Height - 1.65f) / 0.35f) * 0.5f + Balance * 0.25f + Reaction * 0.25f;
        Keeping = Rating * 0.5f + Reaction * 0.3f + Agility * 0.2f;
        TopSpeed = tuning.TopSpeed(Value(PlayerProperty.PhysicalVelocity));
        Acceleration = 5.6f + 2 * Value(PlayerProperty.PhysicalAcceleration);
    }

    public int Id { get; }
    public float Rating { get; }
    public float Height { get; }
    public bool Female { get; }

    /// <summary>A goalkeeper by trade, wherever he plays.</summary>
    public bool Goalkeeper { get; }

    /// <summary>How tired he comes to the match.</summary>
    public float Fatigue { get; }

    public float Balance { get; }
    public float Reaction { get; }
    public float Stamina { get; }
    public float Agility { get; }
    public float ShotPower { get; }
    public float Tackle { get; }
    public float Control { get; }
    public float Dribble { get; }
    public float ShortPass { get; }
    public float HighPass { get; }
    public float Shot { get; }
    public float Volley { get; }
    public float Positioning { get; }
    public float Vision { get; }
    public float Heading { get; }

    /// <summary>What he brings to a duel for a high ball, before luck.</summary>
    public float InTheAir => (Height - 1.8f) * 0.8f + Heading * 0.5f;

    public float Keeping { get; }

    /// <summary>Metres a second, and metres a second squared from a standing start.</summary>
    public float TopSpeed { get; }
    public float Acceleration { get; }

    private static float Safe(float value, float low, float high, float missing) =>
        float.IsFinite(value) ? Calc.Clamp(value, low, high) : missing;
}
