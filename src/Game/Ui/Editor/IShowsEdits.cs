namespace HV;

/// <summary>A window or widget that may lie below the data editor and shows names or pictures that can be edited there.</summary>
internal interface IShowsEdits
{
    /// <summary>Called when the editor closes; it may still be hidden.</summary>
    void ShowEdits();
}
