namespace Platform;

public sealed class UiDrawList
{
    public List<UiVertex> Vertices { get; } = [];
    public List<UiBatch> Batches { get; } = [];

    public void Clear()
    {
        Vertices.Clear();
        Batches.Clear();
    }
}
