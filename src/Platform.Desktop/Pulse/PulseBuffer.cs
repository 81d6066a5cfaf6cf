namespace Platform.Desktop;

/// <summary>How the server keeps samples, in bytes.</summary>
internal struct PulseBuffer
{
    public const uint AsServerLikes = uint.MaxValue;

    public uint Longest;

    /// <summary>The server asks for more whenever less is waiting.</summary>
    public uint Wanted;

    /// <summary>So much must be there before it begins to play.</summary>
    public uint Start;

    /// <summary>It asks for no less than this at once.</summary>
    public uint Step;

    public uint Recording;
}
