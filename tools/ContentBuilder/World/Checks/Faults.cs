namespace ContentBuilder.World.Checks;

/// <summary>Collects what is wrong.</summary>
internal sealed class Faults : List<string>
{
    public void Expect(bool right, string fault)
    {
        if (!right) Add(fault);
    }

    /// <summary>Reports every value that occurs more than once.</summary>
    public void ExpectUnique<T>(IEnumerable<T> values, string what)
    {
        foreach (var group in values.GroupBy(v => v).Where(g => g.Count() > 1)) Add($"{what}: {group.Key} occurs {group.Count()} times");
    }
}
