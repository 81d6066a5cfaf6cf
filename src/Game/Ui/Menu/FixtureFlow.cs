/*
 * Connects static match events to the windows and the advert loader. Listen is meant to run once,
 * since another call would add the handlers a second time.
 */
namespace HV;

/// <summary>What fixtures ask for: windows and the next advert.</summary>
internal static class FixtureFlow
{
    public static void Listen()
    {
        CupMatchBase.OnContinueMatch += Continue;
        CupMatchBase.OnCompleted += ADMobSDK.Instance.CheckLoadRewardAd;
        FriendlyMatch.OnExit += Win_Rating.CheckPopupRatingViewWhenMatchFinish;
    }

    private static void Continue(CupMatchBase match, Action? started)
    {
        TestSample.matchData = match;
        Win_Prematch.StartMatch(match, started);
    }
}
