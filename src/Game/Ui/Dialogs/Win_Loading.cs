namespace HV;

/// <summary>A bar that follows the loading of scenes. The window lies above all others until what it covers can be seen.</summary>
public sealed class Win_Loading : WindowBase
{
    /// <summary>Shares of the rest that the bar takes in a second: after the progress, and where that stands still.</summary>
    private const float Quick = 12, Slow = .25f;

    public Slider slider = null!;

    /// <summary>What is shown in place of the other while a match loads.</summary>
    public SceneObject logo = null!, match = null!;

    public SceneObject homeTeam = null!, awayTeam = null!;
    public CutRect homeGround = null!, awayGround = null!;

    public LoadingSceneProgress? loadingProgress { get; set; }

    public override void OnOpen(object? parameter)
    {
        slider.value = 0;
        slider.direction = LanguageSetting.language == LanguageSetting.eLanguage.AR ? Direction.RightToLeft : Direction.LeftToRight;
    }

    /// <summary>Tells who is going to play.</summary>
    public void ShowMatch(CupMatchBase next)
    {
        logo.SetActive(false);
        match.SetActive(true);
        ShowTeam(homeTeam, next, next.homeTeam, true);
        ShowTeam(awayTeam, next, next.awayTeam, false);
        MatchKits.Choose(next);
        homeGround.top = homeGround.bottom = SideColour.Of(next.HomeJersey);
        awayGround.top = awayGround.bottom = SideColour.Of(next.AwayJersey);
    }

    public override void OnOccludedByOtherWin(WindowBase other) { }

    protected override void Update()
    {
        if (loadingProgress is not { GetProgress: var reached }) return;
        var (aim, speed) = reached > slider.value ? (reached, Quick) : ((1 + reached) / 2, Slow);
        if (aim > slider.value) slider.value += (aim - slider.value) * MathF.Min(1, speed * Clock.Unscaled);
    }

    private static void ShowTeam(SceneObject side, CupMatchBase match, TeamsData team, bool isHome)
    {
        var flag = side.FindDeep("flag")!.Get<Image>()!;
        TeamAvatarHelper.MakeTeamLogo(flag, team, isHome, flag.Rect.Rect, isHome ? match.awayId : match.homeId, match);
        side.Find("name")!.Get<Label>()!.text = team.RealName;
    }
}
