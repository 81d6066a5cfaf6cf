namespace HV;

/// <summary>Sums up what a texture is made of, so that equal ones are made once.</summary>
internal readonly record struct LookHash(int Value)
{
    public LookHash() : this(5381) { }

    public LookHash Add(int part) => new(unchecked(Value * 33 + part));
    public LookHash Add(Color? color) => color is { } c ? Add(c.GetHashCode()) : this;

    /// <summary>An empty text counts too, a missing one doesn't.</summary>
    public LookHash Add(string? text) => text == null ? this : Add(text.GetHashCode(StringComparison.Ordinal));

    public LookHash AddText(string? text) => string.IsNullOrEmpty(text) ? this : Add(text);
}
