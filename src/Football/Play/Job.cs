namespace Football;

/// <summary>What a man without the ball is there for at the moment.</summary>
internal enum Job : byte
{
    /// <summary>Keeps his place in the team's shape.</summary>
    Hold,
    /// <summary>Goes to a free ball or meets a pass.</summary>
    Chase,
    /// <summary>Attacks the opponent who has the ball.</summary>
    Press,
    /// <summary>Stands behind the presser.</summary>
    Cover,
    /// <summary>Stays goal-side of a dangerous opponent.</summary>
    Mark,
    /// <summary>Offers himself close to the ball.</summary>
    Support,
    /// <summary>Runs behind the defence.</summary>
    Run,
}
