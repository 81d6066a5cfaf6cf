using System.Numerics;

namespace Schema;

/// <summary>An object of the player model: its parent's name (empty for the model's root) and its place at rest in model axes.</summary>
public sealed record RigNode(string Name, string Parent, Vector3 Rest);
