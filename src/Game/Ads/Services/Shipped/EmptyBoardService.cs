namespace HV;

/// <summary>Serves nothing, so the painted boards stay.</summary>
internal sealed class EmptyBoardService : IBoardService
{
    public event Action<string>? PlacementVisible { add { } remove { } }

    public bool IsInitialized { get; private set; }

    /// <summary>Not kept: it would hold a finished match and its textures in memory.</summary>
    public Camera? MainCamera { get => null; set { } }

    public bool Logging { get; set; }

    public void Initialize() => IsInitialized = true;
    public void Serve(string placement, Action<Texture> show) { }
}
