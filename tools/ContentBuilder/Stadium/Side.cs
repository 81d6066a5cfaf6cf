namespace ContentBuilder.Stadium;

/// <summary>The stands by where they lie: the cameras of the match hang before the near one.</summary>
internal enum Side { Near, Far, Left, Right }
