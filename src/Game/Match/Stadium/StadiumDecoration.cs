using static HV.WeatherConfigs;

namespace HV;

/// <summary>Dresses the stadium for the fixture: the flags of two nations, and what falls from the sky.</summary>
public sealed class StadiumDecoration : MatchListener
{
    /// <summary>The large flags on the pitch; each has a renderer on its child "Flag".</summary>
    public SceneObject showHomeFlag = null!;
    public SceneObject showAwayFlag = null!;

    /// <summary>The flags that the crowd holds over its heads; shown and hidden with their parents.</summary>
    public Renderer corwd_HomeFlag = null!;
    public Renderer corwd_AwayFlag = null!;

    /// <summary>Small flags where the large ones are held; they wave once those are gone.</summary>
    public SceneObject supportersInMiddle = null!;

    /// <summary>Holds the banners round the stands; their names begin with "flags_".</summary>
    public Transform flags = null!;

    public SceneObject rain_root = null!;
    public SceneObject snow_root = null!;

    /// <summary>Snow that lies beside the pitch.</summary>
    public SceneObject snowField = null!;

    /// <summary>No fixture shows it.</summary>
    public SceneObject worldcupWall = null!;

    /// <summary>Coloured cloth round the stands for the women's world cup.</summary>
    public SceneObject worldcup_women_wall = null!;

    /// <summary>Leave with the flags when the teams have walked out.</summary>
    public SceneObject[] hideIngame = [];

    private RenderTexture? homeFlagTexture, awayFlagTexture;

    /// <summary>This match begins with flags on the pitch.</summary>
    public static bool showFlag { get; private set; }

    public override IEnumerable<OpCode>? FocusOpcode() => null;

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        // a match that goes on after a break of days has no walk-out
        match.StateChangeEvent += (_, state) =>
        {
            if (state == AIMatchState.Runing) OnTimelineOver(TimelineType.March_In);
        };
        Init(match.Fixture);
    }

    public void Init(CupMatchBase match)
    {
        var weather = match.scheduleInfo.Weather;
        rain_root.SetActive(weather == Weather.rain);
        snow_root.SetActive(weather == Weather.snow);
        snowField.SetActive(weather == Weather.snow);
        if (TimelineMgr.Instance is { } director) director.OnTimelineOver += OnTimelineOver;
        showFlag = match.Type != CupMatchBase.MatchType.FIRENDLY && match.homeId < TeamDataManager.FirstClub && match.awayId < TeamDataManager.FirstClub;
        ShowFlags(showFlag);
        worldcupWall.SetActive(false);
        worldcup_women_wall.SetActive(showFlag && match.MatchManager is FACup { CupProto.rules._name: FACupGroupsData.WomenWorldCup });
        if (!showFlag) return;
        GenerateFlagTex(match);
        FillShowFlag(showAwayFlag, home: false);
        FillShowFlag(showHomeFlag, home: true);
        ChangeFlagBanners();
        Fill(corwd_HomeFlag, home: true);
        Fill(corwd_AwayFlag, home: false);
    }

    public void OnTimelineOver(TimelineType type)
    {
        if (type != TimelineType.March_In) return;
        ShowFlags(false);
        foreach (var thing in hideIngame) thing.SetActive(false);
    }

    /// <summary>Into the picture that is being drawn.</summary>
    internal static void DrawSprite(Sprite sprite, RectF place)
    {
        var (rect, whole) = (sprite.Rect, sprite.Texture.Size);
        Draw.Texture(sprite.Texture, place, new RectF(rect.X / whole.X, rect.Y / whole.Y, rect.Width / whole.X, rect.Height / whole.Y));
    }

    /// <summary>The far side and the right end belong to the home team.</summary>
    private static bool IsHomeSide(Vector3 place) => place.X > 57 || place.Z > 40;

    private void ShowFlags(bool show)
    {
        foreach (var flag in new[] { showHomeFlag, showAwayFlag, corwd_HomeFlag.Owner.Parent!, corwd_AwayFlag.Owner.Parent! }) flag.SetActive(show);
        supportersInMiddle.SetActive(!show);
    }

    private void ChangeFlagBanners()
    {
        foreach (var banner in flags.Owner.Children)
            if (banner.Name.StartsWith("flags_", StringComparison.Ordinal)) Fill(banner.Get<Renderer>()!, IsHomeSide(banner.Transform.Position));
    }

    private void FillShowFlag(SceneObject root, bool home) => Fill(root.Find("Flag")!.Get<Renderer>()!, home);
    private void Fill(Renderer flag, bool home) => flag.Own[0].Set("_MainTex", home ? homeFlagTexture : awayFlagTexture);

    private void GenerateFlagTex(CupMatchBase match)
    {
        GenerateFlagTex(match.homeTeam, isHome: true);
        GenerateFlagTex(match.awayTeam, isHome: false);
    }

    private void GenerateFlagTex(TeamsData team, bool isHome)
    {
        var sprite = team.flag.OrgSprite ?? throw new InvalidOperationException($"Team {team.id} has no flag.");
        var picture = new RenderTexture((int)sprite.Rect.Width, (int)sprite.Rect.Height, depthBits: 0) { Mips = true };
        Draw.Begin(picture);
        Draw.Clear(Color.White);
        DrawSprite(sprite, new RectF(0, 0, picture.Width, picture.Height));
        Draw.End();
        (isHome ? ref homeFlagTexture : ref awayFlagTexture) = picture;
    }
}
