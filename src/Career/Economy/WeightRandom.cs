namespace HV;

/// <summary>Draws one of several values, each as often as its weight says.</summary>
public sealed class WeightRandom<T>
{
    private List<(int Weight, T Value)> weightList = [];
    private int total;
    private bool sorted;

    public void Add(int weight, T value)
    {
        weightList.Add((weight, value));
        total += weight;
    }

    /// <summary>The default value when nothing has a weight.</summary>
    public T? GetRandom(Rng rng)
    {
        if (!sorted) weightList = [.. weightList.OrderByDescending(static pair => pair.Weight)];
        sorted = true;
        var left = rng.Range(0, total);
        foreach (var (weight, value) in weightList)
        {
            if (left < weight) return value;
            left -= weight;
        }
        return default;
    }
}
