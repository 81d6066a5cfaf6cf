namespace Schema.Rules;

/// <summary>A player's seventeen abilities in the order in which files, records and experience hold them.</summary>
public readonly record struct PlayerAttributes(
    int Balance, int Reaction, int Acceleration, int Velocity, int Stamina, int Agility, int ShotPower,
    int StandingTackle, int SlidingTackle, int BallControl, int Dribble, int ShortPass, int HighPass,
    int Shot, int Volley, int DefensivePositioning, int Vision);
