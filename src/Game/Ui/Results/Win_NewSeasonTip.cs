/*
 * Presents the league of the career's current calendar and keeps the highlight banner away while
 * the window is open. OnOpen notes the banner's state and hides it; OnClose brings it back only if
 * it was showing.
 */
namespace HV;

/// <summary>Announces a new season of a master league.</summary>
public sealed class Win_NewSeasonTip : WindowBase, IShowsEdits
{
    public GUIMasterLeagueTopBar topBar = null!;
    public Label seasonText = null!, name = null!;
    public Image icon = null!;
    public TrophySlot trophy = null!;
    public Button btnNext = null!;

    private League? league;
    private bool showBanner;

    /// <param name="parameter">The career.</param>
    public override void OnOpen(object? parameter)
    {
        btnNext.onClick.Add(Close);
        // With any other parameter the button still closes the window, and showBanner stays false.
        if (parameter is not RegionalLeague career) return;
        league = career.GetCurrentFixtureList()!.league;
        topBar.Fill(career.UserTeam!, career.financialManager!);
        seasonText.text = $"{career.SeasonYear} - {career.SeasonYear + 1}";
        ShowEdits();
        CompetitionLook.ShowLogo(icon, CompetitionLook.LogoOf(league));
        trophy.Show(CompetitionLook.TrophyOf(league));
        // Must be read before HideBanner, or OnClose could not tell whether a banner was up.
        showBanner = Win_HighlightBanner.Showing;
        Win_HighlightBanner.HideBanner();
    }

    /// <summary>
    /// Reads the league anew at each call; before one is set the name is empty.
    /// </summary>
    public void ShowEdits() => name.text = league?.Name ?? "";

    public override void OnClose()
    {
        if (showBanner) Win_HighlightBanner.ShowBanner("", BannerPosition.Bottom);
        base.OnClose();
    }
}
