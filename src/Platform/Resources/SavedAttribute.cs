namespace Platform;

/// <summary>A private field that copies of the object take over, as they do with public fields.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedAttribute : Attribute;
