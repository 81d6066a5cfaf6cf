namespace Support.Windows;

/// <summary>Finds the samples of all windows.</summary>
public static class WindowSamples
{
    /// <summary>New objects each time: a sample belongs to one game.</summary>
    public static IEnumerable<IWindowSample> All() =>
        typeof(IWindowSample).Assembly.GetTypes()
            .Where(static type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IWindowSample)))
            .Select(static type => (IWindowSample)Activator.CreateInstance(type)!)
            .OrderBy(static sample => sample.Name, StringComparer.Ordinal);

    public static IWindowSample Named(string name) =>
        All().SingleOrDefault(sample => sample.Name == name)
        ?? throw new ArgumentException($"There is no sample {name}, only: {string.Join(", ", All().Select(static sample => sample.Name))}");
}
