namespace Platform;

/// <summary>Gives its object the size that its text, picture or layout group prefers.</summary>
public sealed class SizeFitter : Component
{
    public bool horizontal;
    public bool vertical;
}
