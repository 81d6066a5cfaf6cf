namespace Platform;

/// <summary>Where a component stands among those of a step; lower comes first, 0 is usual.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int value) : Attribute
{
    public int Value { get; } = value;
}
