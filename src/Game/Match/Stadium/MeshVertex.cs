namespace HV;

/// <summary>A knot of a goal net, in the space of the net.</summary>
internal sealed class MeshVertex(WireSide.Side side, Vector3 place)
{
    private const float DRAG = .97f, MASS = 20, invMass = 1 / MASS;

    public Vector3 position = place, previous = place, acceleration;

    public WireSide.Side side { get; } = side;
    public Vector3 original { get; } = place;

    public void AddForce(Vector3 force) => acceleration += force * invMass;

    public void Integrate(float timesq) => (position, previous) = (position + (position - previous) * DRAG + acceleration * timesq, position);
}
