namespace MatchBatch;

/// <summary>A mean that grows with each value, and can be joined with others.</summary>
internal struct Mean
{
    public double Sum;
    public int Count;

    public void Add(double value)
    {
        Sum += value;
        Count++;
    }
}
