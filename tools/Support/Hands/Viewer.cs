namespace Support;

/// <summary>A user who wants to play, not to watch.</summary>
public static class Viewer
{
    /// <summary>Presses what ends a replay or the highlights, as far as it can be pressed. Call it before every frame.</summary>
    public static void SkipReplays(TestSample match)
    {
        if (match.GetAIMatchListener<MatchReplayManager>()?.btnShowSkip is { Usable: true } skip) skip.onClick.Invoke();
        if (match.highlightUI is { Owner.Active: true } reel) (reel.skip_icon.Owner.Active ? reel.skip_icon : reel.Button).onClick.Invoke();
    }
}
