namespace Platform;

/// <summary>A reference that templates may leave unbound. A nullable type says the same.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class OptionalAttribute : Attribute;
