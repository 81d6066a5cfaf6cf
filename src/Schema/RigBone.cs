using System.Numerics;

namespace Schema;

/// <summary>A bone turned by the match engine: its parent's index, the model node that shows it, its place at rest.</summary>
public sealed record RigBone(string Name, int Parent, string Node, Vector3 Rest);
