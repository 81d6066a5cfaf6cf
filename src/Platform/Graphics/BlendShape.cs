namespace Platform;

/// <summary>Where the vertices and normals move when the shape is full on.</summary>
public sealed record BlendShape(string Name, Vector3[] Moves, Vector3[] NormalMoves);
