namespace Platform;

/// <summary>
/// A property that templates may set, as they may set fields and properties written in lower case.
/// Its own backing field is copied; other fields behind it need <see cref="SavedAttribute"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class TemplateAttribute : Attribute;
