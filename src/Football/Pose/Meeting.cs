namespace Football;

/// <summary>What meets the ball in an action.</summary>
internal enum Meeting { Nothing, Foot, Head, Hands }
