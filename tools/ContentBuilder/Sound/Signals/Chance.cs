namespace ContentBuilder.Sound.Signals;

internal static class Chance
{
    /// <summary>Around 0, two of three draws within 1.</summary>
    public static double Gauss(this Random random) =>
        Math.Sqrt(-2 * Math.Log(1 - random.NextDouble())) * Math.Cos(2 * Math.PI * random.NextDouble());

    public static double Between(this Random random, double low, double high) => low + (high - low) * random.NextDouble();

    /// <summary>Seconds to the next of events that come by chance, so many a second.</summary>
    public static double Gap(this Random random, double perSecond) => -Math.Log(1 - random.NextDouble()) / perSecond;

    public static T Pick<T>(this Random random, T[] items) => items[random.Next(items.Length)];
}
