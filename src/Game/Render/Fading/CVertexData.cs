namespace HV;

/// <summary>A vertex while the central ones of its mesh are sought.</summary>
internal sealed class CVertexData
{
    /// <summary>The vertex at the same place that stands for this one; -1 when it stands for itself.</summary>
    public int masterVertex = -1;

    public readonly List<int> replicaVertices = [];

    /// <summary>The masters with which it shares an edge.</summary>
    public List<int> linkedVertices = [];

    public bool isMarked;
}
