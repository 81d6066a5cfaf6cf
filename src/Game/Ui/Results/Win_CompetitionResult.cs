namespace HV;

/// <summary>How a competition or a season has ended for the user, with the trophies that he has won.</summary>
public sealed class Win_CompetitionResult : WindowBase
{
    private const float ColourOfWinners = .75f, ColourOfLosers = .3f;

    /// <summary>How much larger a trophy is that stands alone.</summary>
    private const float Alone = 1.45f;

    public SceneObject winBg = null!, loseBg = null!;
    public StringID winText = null!, loseText = null!;
    public Label title = null!, teamName = null!;

    /// <summary>What follows from a league's title: the club goes up.</summary>
    public Label outcome = null!;

    public GUITeamIcon teamIcon = null!;
    public RectTransform large = null!;
    public CutRect colour = null!;
    public Button back = null!, btnRestar = null!;

    /// <summary>The small places, for more trophies than the large ones hold.</summary>
    public TrophySlot[] cup = [];
    public TrophySlot[] cup2 = [];

    /// <summary>The league's trophy after a season without any.</summary>
    public TrophySlot missed = null!;

    private bool showRating;
    private FACup? ended;

    /// <summary>The end of one cup or league.</summary>
    /// <param name="match">The user's last fixture in it.</param>
    public Win_CompetitionResult Fill(IMatchManager competition, CupMatchBase match)
    {
        var isChampion = IsChampion(competition);
        Show(competition, match.UserTeam!, isChampion);
        title.text = isChampion ? competition.Name : Reached(competition, match.round);
        cup2[0].Show(CompetitionLook.TrophyOf(competition), isMissed: !isChampion);
        large.LocalScale = new Vector3(Alone, Alone, 1);
        // what belongs to a career begins again with the next season
        btnRestar.Owner.SetActive(competition.RegionalLeague == null);
        btnRestar.onClick.Add(() => Restart(competition, match.UserTeamId, isChampion));
        back.onClick.Add(Close);
        ended = competition as FACup;
        showRating = isChampion;
        return this;
    }

    /// <summary>The end of a career's season.</summary>
    /// <param name="text">Tells where the club has ended.</param>
    public Win_CompetitionResult Fill(IReadOnlyList<IMatchManager> won, RegionalLeague career, FixtureListData finished, Action nextAction, string text)
    {
        Show(finished.league, career.UserTeam!, isWon: won.Count > 0);
        title.text = finished.league.Name;
        var slots = won.Count > cup2.Length ? cup : cup2;
        foreach (var (i, competition) in won.Index())
        {
            var slot = slots[Math.Min(i, slots.Length - 1)];
            slot.Show(CompetitionLook.TrophyOf(competition));
            slot.caption!.text = competition.Name;
        }
        if (won.Count == 1) large.LocalScale = new Vector3(Alone, Alone, 1);
        if (won.Count == 0) missed.Show(CompetitionLook.TrophyOf(finished.league), isMissed: true);
        btnRestar.Owner.SetActive(false);
        back.onClick.Add(nextAction);
        back.onClick.Add(Close);
        var first = won.Contains(finished.league) ? StringLoader.Instance.GetString("champion") : text;
        ShowCaption(winText, first);
        ShowCaption(loseText, first);
        if (first != text) outcome.text = text;
        return this;
    }

    public override void OnClose()
    {
        if (ended != null) FACupManager.Instance.ForgetEnd(ended);
        base.OnClose();
        if (showRating) Win_Rating.CheckPopupRatingViewWhenChampion();
    }

    private static bool IsChampion(IMatchManager competition) => competition is FACup played
        ? played.UserHonor() == 0
        : ((League)competition).Rank[0].teamId == competition.UserTeamData?.id;

    /// <summary>The last round of who has lost, and the place of who has won the match for it. Out of a group, its last match day says little.</summary>
    private static string Reached(IMatchManager competition, int round) => competition switch
    {
        FACup cup when cup.UserHonor() == CupHonor.THIRD_PLACE => StringLoader.Instance.GetString("rank_3"),
        FACup cup when !cup.CupStage(round) => StringLoader.Instance.GetString("group_stage"),
        FACup cup => cup.TieName(round),
        _ => competition.RoundName(round),
    };

    private static void ShowCaption(StringID caption, string text)
    {
        caption.SetString("");
        caption.Get<Label>()!.text = text;
    }

    private void Show(IMatchManager competition, TeamsData team, bool isWon)
    {
        Get<MasterLeagueThemeHelper>()!.SetTheme(competition.RegionalLeague is { IsMasterLeague: true });
        foreach (var slot in cup.Concat(cup2)) slot.Owner.SetActive(false);
        winBg.SetActive(isWon);
        winText.Owner.SetActive(isWon);
        loseBg.SetActive(!isWon);
        loseText.Owner.SetActive(!isWon);
        teamIcon.Fill(team, isHome: true, opp: -1);
        teamName.text = team.RealName;
        CompetitionLook.ShowColour(colour, team, isWon ? ColourOfWinners : ColourOfLosers);
        this.PressOnBackKey(back);
    }

    /// <summary>A cup's champion picks a team again; everybody else tries again with the same.</summary>
    private void Restart(IMatchManager competition, int team, bool isChampion)
    {
        // the question for a rating would lie hidden below the next window
        showRating = false;
        Close();
        competition.ResetCup();
        if (competition is League league)
        {
            league.ArrangeUserTeam(team, replaceFromhead: false);
            ViewManager.Instance.OpenWindow(WindowID.Win_LeagueRound, parameter: league);
        }
        else if (isChampion) ViewManager.Instance.OpenWindow(WindowID.Win_Choose_LeagueClub, parameter: competition);
        else CupWindows.Draw((FACup)competition, team);
    }
}
