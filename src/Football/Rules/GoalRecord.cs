namespace Football;

/// <summary>A goal with the ids by which the game knows scorer and helper.</summary>
internal readonly record struct GoalRecord(int Scorer, int Assist, int Team, bool Own, int Time);
