namespace Platform;

/// <summary>One piece of a <see cref="ParticleSystem"/>, in the space of its object.</summary>
internal record struct Particle(Vector3 Place, Vector3 Speed, float Age, float Life, float Turn, float Spin);
