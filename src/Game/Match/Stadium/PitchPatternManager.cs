/*
 * Picks a pattern name from weather, kind of match and home team, then loads two materials for it,
 * with and without lines. Start does this once and leaves the renderer alone if no fixture is
 * found above it.
 */
using static HV.WeatherConfigs;

namespace HV;

/// <summary>Mows the pitch: each home team has its own pattern in each kind of match, and finals a special one.</summary>
public sealed class PitchPatternManager : Component
{
    private const string Folder = "Assets/Models/stadium_field_pattern/Materials/", Snow = "pitch_snow", Final = "pitch07", AtHome = "pitch03";

    private static readonly string[] Base = ["pitch03", "pitch06", "pitch01"];
    private static readonly string[] Knockout = ["pitch03", "pitch06", "pitch04", "pitch05"];
    private static readonly string[] All = ["pitch03", "pitch06", "pitch01", "pitch02", "pitch04", "pitch05", "pitch07"];

    /// <summary>Its first part has lines.</summary>
    public MeshRenderer renderer = null!;

    protected override void Start()
    {
        if (Owner.GetInParents<TestSample>()?.Fixture is not { } match) return;
        // Snow overrides even the pattern of a final; a device low on memory gets the ordinary
        // pattern instead.
        var snow = match.scheduleInfo.Weather == Weather.snow && !Halvorine.IsLowMemoryDevice();
        var pattern = snow ? Snow : PatternOf(match);
        renderer.shared = [Load(pattern), Load($"{pattern}WithoutLines")];
    }

    /// <summary>
    /// Order matters: a cup match that fails the first guard falls to the second case and draws
    /// from all patterns.
    /// </summary>
    internal static string PatternOf(CupMatchBase match) => match.Type switch
    {
        CupMatchBase.MatchType.FACUP when match.MatchManager is FACup cup && cup.CupStage(match.round) =>
            match.round >= cup.CupProto.FirstFinalRound ? Final : RandomGet(Knockout, match.homeId),
        CupMatchBase.MatchType.FACUP => RandomGet(All, match.homeId),
        CupMatchBase.MatchType.LEAGUE => match.UserTeam == match.homeTeam ? AtHome : RandomGet(All, match.homeId),
        _ => RandomGet(Base, match.homeId),
    };

    /// <summary>
    /// A new generator seeded with the home team's id gives that team the same entry each time;
    /// changing a list's length or order can change it.
    /// </summary>
    private static string RandomGet(string[] names, int seed) => names[new Rng(seed).Range(0, names.Length)];

    private static Material Load(string name) => ResourcesManager.Instance.Load<Material>($"{Folder}{name}.mat")!;
}
