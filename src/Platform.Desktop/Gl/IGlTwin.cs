namespace Platform.Desktop;

/// <summary>The graphics card's copy of some data.</summary>
internal interface IGlTwin : IDisposable
{
    /// <summary>About what it takes of the card's memory.</summary>
    long Bytes { get; }
}
