namespace HV;

/// <summary>Opens the windows that fixtures ask for.</summary>
internal static class FixtureFlow
{
    public static void Listen()
    {
        CupMatchBase.OnContinueMatch += Continue;
        FriendlyMatch.OnExit += Win_Rating.CheckPopupRatingViewWhenMatchFinish;
    }

    private static void Continue(CupMatchBase match, Action? started)
    {
        TestSample.matchData = match;
        Win_Prematch.StartMatch(match, started);
    }
}
