using EngineMessages;

namespace HV;

/// <summary>Runs a match: one lives in each stadium scene, as long as the scene.</summary>
public sealed partial class TestSample : Component, IMatch, ReplayHandler
{
    private const int StarterCount = 11;

    /// <summary>The fixture that the match scene plays.</summary>
    public static CupMatchBase? matchData { get; set; }

    /// <summary>Matches can go on after the game was closed.</summary>
    public static bool EnablesMatchSnapshot { get; set; }

    public static IMatchManager MatchManager => matchData!.MatchManager;

    public Transform _ball = null!;

    public MatchMessagesCenter MatchMessagesCenter { get; } = new();

    public Transform transform => Transform;
    public Transform Ball => _ball;
    public int UserTeamId => matchData!.UserTeam == matchData.awayTeam ? 1 : 0;
    public int OpponentId => 1 - UserTeamId;
    public int StarterPlayerCount => StarterCount;
    public float lerp_t { get; private set; } = 1;
}
