namespace MatchBatch;

/// <summary>How a scripted player goes about it.</summary>
internal enum UserStyle
{
    /// <summary>Passes when somebody blocks his way.</summary>
    Usual,
    /// <summary>Sprints at the goal with the man who has the ball.</summary>
    Runs,
    /// <summary>Sprints at the goal and steps aside when somebody is in his way.</summary>
    Dodges,
    /// <summary>Looks only twice a second, knows eight directions, never sprints and presses only half of the time.</summary>
    Beginner,
    /// <summary>Shoots as soon as he is in the other half.</summary>
    ShootsFromAfar,
    /// <summary>Runs down the wing and crosses.</summary>
    Crosses,
    /// <summary>Keeps his man between ball and goal and lets the others defend.</summary>
    Stays,
    /// <summary>Touches no key.</summary>
    Idle,
    /// <summary>Slides at the ball whenever it is near.</summary>
    Slides,
    /// <summary>Looks at nobody: plays a through ball towards the goal whenever he has the ball, and runs and shoots when he is near.</summary>
    Blind,
    /// <summary>Walks in a circle with the ball.</summary>
    Circles,
    /// <summary>Sprints at the ball with the press key held, and touches no other key without it.</summary>
    Presses,
    /// <summary>Goes to the man with the ball without haste, stays before him and taps the press key when he sees the ball within reach.</summary>
    Tackles,
    /// <summary>Runs down the wing to the goal line, turns and stops there, and plays the ball back into the box.</summary>
    CutsBack,
}
