using System.Numerics;

namespace Football;

/// <summary>Where the user wants to kick: the stick says so, or he leaves it alone and his man only looks there.</summary>
internal readonly record struct StickAim(Vector2 Way, bool IsMeant = true);
