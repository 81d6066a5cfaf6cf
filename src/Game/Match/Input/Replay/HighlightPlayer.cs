namespace HV;

/// <summary>Shows the highlights of a match. None are recorded yet, so it ends at once.</summary>
public sealed class HighlightPlayer
{
    private readonly Action quitAction;

    public HighlightPlayer(TestSample aiMatch, HighlightArchive archive, CupMatchBase match, Action quitAction, SceneObject? root) => this.quitAction = quitAction;

    public void Start() => quitAction();
}
