namespace HV;

/// <summary>Prepares the user's next match.</summary>
public sealed class Win_Prematch : WindowBase
{
    /// <summary>Switches to the stadium of a fixture.</summary>
    public static void StartMatch(CupMatchBase match, Action? OnStartMatch) => MonoHelper.StartCoroutine(SceneHelper.SwitchToGame(match, OnStartMatch));
}
