using System.Numerics;

namespace ContentBuilder.People;

/// <summary>The paint of one face texture. Age runs from 0 (18 years) to 1 (40), ruddiness from 0 (pale) to 1 (weathered).</summary>
public sealed record FaceLook(string Name, Vector3 Skin, float Age, float Freckles, float Ruddy);
