namespace Football;

/// <summary>What the user asked for when he let go of a key, and in which step.</summary>
internal readonly record struct Wish(InputFunction Key, float Charge, StickAim Aim, int Since);
