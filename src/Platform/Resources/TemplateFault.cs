namespace Platform;

/// <summary>Something in a template file that doesn't fit the classes or the other objects.</summary>
internal sealed record TemplateFault(string File, int Line, string Text)
{
    public override string ToString() => $"{File}:{Line}: {Text}";
}
