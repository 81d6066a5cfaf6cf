namespace HV;

/// <summary>The cord between two knots. It would like to be shorter than it was tied, which keeps the net taut.</summary>
internal readonly struct WireConstraint(MeshVertex p1, MeshVertex p2, float tied)
{
    private const float ELASTICITY = 1.2f;

    private readonly float distance = tied / ELASTICITY;

    public void SatisfyConstraints()
    {
        var way = p2.position - p1.position;
        var length = way.Length();
        if (length <= float.Epsilon) return;
        var half = way * (.5f * (1 - distance / length));
        p1.position += half;
        p2.position -= half;
    }
}
