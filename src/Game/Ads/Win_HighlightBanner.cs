namespace HV;

/// <summary>The banner beside cutscenes and replays. There is none yet.</summary>
public static class Win_HighlightBanner
{
    public static void ShowBanner(string from, BannerPosition position) { }
    public static void HideBanner() { }
}
