using System.Numerics;

namespace ContentBuilder.Geometry;

/// <summary>Signed distance from a point to a surface, negative inside.</summary>
public delegate float Field(Vector3 point);
