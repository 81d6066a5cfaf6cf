namespace Football;

/// <summary>A wish to exchange two men, by the ids under which the game knows them.</summary>
internal readonly record struct Substitution(int Team, int Leaves, int Enters);
