namespace Football;

/// <summary>Where an interrupted match goes on, as this engine reported it.</summary>
internal sealed record ResumePoint(MatchPhase Phase, MatchState State, float[] Ball, MatchProgress Progress);
