namespace HV;

/// <summary>The net of one goal.</summary>
public sealed class GoalNet : Component
{
    /// <summary>Takes the engine's vertices of this net, three numbers each.</summary>
    public void UpdateVertices(ReadOnlySpan<float> vertices) { }
}
