using EngineMessages;

namespace Game.Tests.Match;

/// <summary>A match without players, for tests of one listener. What a test needs otherwise, it overrides.</summary>
internal abstract class StandInMatch : IMatch
{
    public CupMatchBase Fixture => null!;
    public AIMatchState CurrentState => AIMatchState.Runing;
    public AIMatchStateChangeEvent StateChangeEvent { get; set; } = new();
    public Transform transform => Ball;
    public abstract Transform Ball { get; }
    public GoalNet[] GoalNets => [];
    public int UserTeamId => 0;
    public bool EnableInput => true;
    public PlayerBoneHolder[,] Players { get; } = new PlayerBoneHolder[2, 11];
    public virtual int StarterPlayerCount => 0;
    public MatchPhase CurrentMatchPhase { get; set; } = MatchPhase._1StHalf;
    public float lerp_t => 1;
    public int[] Socres { get; } = [0, 0];
    public int LastScoreTeamid => 0;
    public float HomeGoalNet => 55;
    public int OpponentId => 1;
    public bool Offensive { get; set; } = true;
    public InGamePlayer[][] inGamePlayers { get; } = [[], []];

    public void Pause() { }
    public void Resume() { }
    public virtual void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy) { }
    public InGamePlayer? getPlayerById(int id) => null;
    public InGamePlayer? KeeperOf(int team) => null;
    public bool IsOff(InGamePlayer player) => false;
    public Transform? GetNearestPlayerToBall(int teamId) => null;
    public Transform? GetNearestPlayerToPosition(int teamId, Vector3 ballPos) => null;
    public InGamePlayer? GetNearestGamePlayerToPosition(int teamId, Vector3 ballPos, bool ignoreBallCarrier, bool checkDir) => null;
    public SceneObject InstantiatePlayer() => new("player");
}
