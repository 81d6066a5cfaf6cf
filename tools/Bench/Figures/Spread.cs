namespace Bench.Figures;

/// <summary>Many values of one measure, and the moments of the largest.</summary>
internal sealed class Spread(string name, string unit)
{
    private const int Shown = 4;

    private readonly List<float> values = [];
    private readonly List<(float Value, string Where)> worst = [];

    public void Add(float value, Func<string> where)
    {
        values.Add(value);
        if (worst.Count == Shown && value <= worst[^1].Value) return;
        worst.Add((value, where()));
        worst.Sort((a, b) => b.Value.CompareTo(a.Value));
        if (worst.Count > Shown) worst.RemoveAt(Shown);
    }

    public void Print()
    {
        if (values.Count == 0) return;
        values.Sort();
        var shares = $"half {At(0.5f)}, 95 % {At(0.95f)}, 99 % {At(0.99f)}, 99.9 % {At(0.999f)}";
        Console.WriteLine($"{name}, {unit}, {values.Count} values: {shares}, worst {string.Join("; ", worst.Select(w => $"{w.Value:F2} {w.Where}"))}");
    }

    private string At(float share) => values[(int)((values.Count - 1) * share)].ToString("F3");
}
