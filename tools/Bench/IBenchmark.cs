namespace Bench;

/// <summary>One measurement, started by its name; any class of this program that implements this is found.</summary>
public interface IBenchmark
{
    string Name { get; }

    /// <summary>Measures and prints the figures.</summary>
    void Run(string[] args);
}
