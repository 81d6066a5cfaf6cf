namespace Football;

internal enum Stage : byte
{
    Live,
    /// <summary>The whistle has gone; men go to their places.</summary>
    Stopped,
    /// <summary>The ball lies ready and everybody waits for the taker.</summary>
    Ready,
    /// <summary>The taker runs up.</summary>
    Taking,
    /// <summary>Between two periods, or after the end.</summary>
    Break,
}
