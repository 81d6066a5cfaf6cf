using EngineMessages;
using static HV.WeatherConfigs;

namespace HV;

/// <summary>Dresses the stadium for the fixture: the flags of two nations, and what falls from the sky.</summary>
public sealed class StadiumDecoration : MatchListener
{
    private const int FirstClub = 20000;

    /// <summary>The large flags on the pitch; each has a renderer on its child "Flag".</summary>
    public SceneObject showHomeFlag = null!;
    public SceneObject showAwayFlag = null!;

    /// <summary>The flags that the crowd holds over its heads; shown and hidden with their parents.</summary>
    public Renderer corwd_HomeFlag = null!;
    public Renderer corwd_AwayFlag = null!;

    /// <summary>Holds the banners round the stands; their names begin with "flags_".</summary>
    public Transform flags = null!;

    public SceneObject rain_root = null!;
    public SceneObject snow_root = null!;

    /// <summary>Snow that lies beside the pitch.</summary>
    public SceneObject snowField = null!;

    /// <summary>Coloured cloth round the stands for the women's world cup.</summary>
    public SceneObject worldcup_women_wall = null!;

    /// <summary>Leave with the flags when play begins.</summary>
    public SceneObject[] hideIngame = [];

    /// <summary>This match begins with flags on the pitch.</summary>
    public static bool showFlag { get; private set; }

    public override IEnumerable<OpCode>? FocusOpcode() => null;

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        // a match that goes on after a break of days has no walk-out, so the first step of play counts
        ((TestSample)match).StateChangeEvent += (_, state) =>
        {
            if (state == AIMatchState.Runing) HideFlags();
        };
        Init(TestSample.matchData!);
    }

    public void Init(CupMatchBase match)
    {
        var weather = match.scheduleInfo.Weather;
        rain_root.SetActive(weather == Weather.rain);
        snow_root.SetActive(weather == Weather.snow);
        snowField.SetActive(weather == Weather.snow);
        showFlag = match.Type != CupMatchBase.MatchType.FIRENDLY && match.homeId < FirstClub && match.awayId < FirstClub;
        // no other cup is played by women
        worldcup_women_wall.SetActive(showFlag && match.Type == CupMatchBase.MatchType.FACUP && match.homeTeam.IsFemale);
        if (!showFlag) return;
        var (home, away) = (GenerateFlagTex(match.homeTeam), GenerateFlagTex(match.awayTeam));
        Fill(showHomeFlag.Find("Flag")!.Get<Renderer>()!, home);
        Fill(showAwayFlag.Find("Flag")!.Get<Renderer>()!, away);
        Fill(corwd_HomeFlag, home);
        Fill(corwd_AwayFlag, away);
        ChangeFlagBanners(home, away);
        ShowFlags(true);
    }

    /// <summary>The far side and the right end belong to the home team.</summary>
    internal static bool IsHomeSide(Vector3 place) => place.X > 57 || place.Z > 40;

    private void HideFlags()
    {
        ShowFlags(false);
        foreach (var thing in hideIngame) thing.SetActive(false);
    }

    private void ShowFlags(bool show)
    {
        foreach (var flag in new[] { showHomeFlag, showAwayFlag, corwd_HomeFlag.Owner.Parent!, corwd_AwayFlag.Owner.Parent! }) flag.SetActive(show);
    }

    private void ChangeFlagBanners(Texture home, Texture away)
    {
        foreach (var banner in flags.Owner.Children)
            if (banner.Name.StartsWith("flags_", StringComparison.Ordinal)) Fill(banner.Get<Renderer>()!, IsHomeSide(banner.Transform.Position) ? home : away);
    }

    private static void Fill(Renderer flag, Texture picture) => flag.Own[0].Set("_MainTex", picture);

    private static RenderTexture GenerateFlagTex(TeamsData team)
    {
        var sprite = team.flag.OrgSprite ?? throw new InvalidOperationException($"Team {team.id} has no flag.");
        var (rect, whole) = (sprite.Rect, sprite.Texture.Size);
        var picture = new RenderTexture((int)rect.Width, (int)rect.Height, depthBits: 0) { Mips = true };
        Draw.Begin(picture);
        Draw.Clear(Color.White);
        Draw.Texture(sprite.Texture, new RectF(0, 0, rect.Width, rect.Height), new RectF(rect.X / whole.X, rect.Y / whole.Y, rect.Width / whole.X, rect.Height / whole.Y));
        Draw.End();
        return picture;
    }
}
