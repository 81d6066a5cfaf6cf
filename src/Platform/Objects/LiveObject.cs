namespace Platform;

/// <summary>Something that can be destroyed while others still hold it: ask <see cref="LiveObjects.Alive"/>, never compare with null.</summary>
public abstract class LiveObject
{
    internal bool Dead { get; set; }
}
