namespace HV;

/// <summary>Serves pictures for boards that stand in a scene.</summary>
public interface IBoardService
{
    /// <summary>The camera has seen the placement of this name; it may be raised on any thread.</summary>
    event Action<string>? PlacementVisible;

    bool IsInitialized { get; }
    Camera? MainCamera { get; set; }

    /// <summary>The service writes a log of its own.</summary>
    bool Logging { get; set; }

    void Initialize();

    /// <summary>A placement stands in the scene and shows whatever picture it is given, on the main thread.</summary>
    void Serve(string placement, Action<Texture> show);
}
