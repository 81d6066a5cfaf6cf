namespace HV;

/// <summary>Serves nothing, so the painted boards stay.</summary>
internal sealed class EmptyBoardService : IBoardService
{
    public event Action<string>? PlacementVisible { add { } remove { } }

    public bool IsInitialized { get; private set; }
    public Camera? MainCamera { get; set; }
    public bool Logging { get; set; }

    public void Initialize() => IsInitialized = true;
    public void Serve(string placement, Action<Texture> show) { }
}
