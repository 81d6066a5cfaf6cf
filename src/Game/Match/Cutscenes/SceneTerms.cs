namespace HV;

/// <summary>What a cutscene asks of the match around it.</summary>
/// <param name="HoldsRestart">The engine waits with the restart, or ends a break, when the scene is over.</param>
/// <param name="FollowsPlay">The first presses may still be meant for the ball. Otherwise each one skips.</param>
internal sealed record SceneTerms(bool HoldsRestart, bool FollowsPlay, SceneTerms.Offer Offers)
{
    /// <summary>Before a kick-off, which waits for its taker anyway.</summary>
    public static readonly SceneTerms Entrance = new(HoldsRestart: false, FollowsPlay: false, Offer.SkipMatch);

    /// <summary>Something has happened in play.</summary>
    public static readonly SceneTerms Incident = new(HoldsRestart: true, FollowsPlay: true, Offer.ByScore);

    /// <summary>A period is over.</summary>
    public static readonly SceneTerms Exit = new(HoldsRestart: true, FollowsPlay: true, Offer.None);

    public enum Offer { None, SkipMatch, ByScore }
}
