namespace HV;

/// <summary>All cups, and those that the user plays outside a career.</summary>
public sealed class FACupManager : Singleton<FACupManager>
{
    /// <summary>The cup outside a career that was played last.</summary>
    public IMatchManager? LastPlayedCup { get; set; }

    public void Initialize() { }
}
