using System.Numerics;

namespace Football;

/// <summary>Something that the game is told about, in the order in which it happened.</summary>
internal readonly record struct MatchEvent(OpCode Code, int A = 0, int B = 0, int C = 0, int D = 0, Vector3 Point = default);
