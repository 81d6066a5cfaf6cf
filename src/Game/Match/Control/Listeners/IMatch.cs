using EngineMessages;

namespace HV;

/// <summary>The running match as its listeners see it.</summary>
public interface IMatch
{
    CupMatchBase Fixture { get; }
    AIMatchState CurrentState { get; }

    /// <summary>Raised with the old and the new state.</summary>
    AIMatchStateChangeEvent StateChangeEvent { get; set; }

    Transform transform { get; }
    Transform Ball { get; }

    /// <summary>First the one at negative x.</summary>
    GoalNet[] GoalNets { get; }

    /// <summary>0 when the user plays at home, else 1.</summary>
    int UserTeamId { get; }

    /// <summary>The user controls a player now.</summary>
    bool EnableInput { get; }

    /// <summary>The models on the pitch by team and place in the engine's order; men who are off stand last.</summary>
    PlayerBoneHolder[,] Players { get; }

    int StarterPlayerCount { get; }
    MatchPhase CurrentMatchPhase { get; }

    /// <summary>How far a frame moves things from where they are: 1 puts them exactly in place.</summary>
    float lerp_t { get; }

    /// <summary>The live score, home first.</summary>
    int[] Socres { get; }

    /// <summary>0 when the home team scored the last goal, else 1.</summary>
    int LastScoreTeamid { get; }

    /// <summary>The x of the goal that the home team attacks.</summary>
    float HomeGoalNet { get; }

    int OpponentId { get; }

    /// <summary>The user's side attacks.</summary>
    bool Offensive { get; }

    /// <summary>All members of both squads, home first.</summary>
    InGamePlayer[][] inGamePlayers { get; }

    void Pause();
    void Resume();
    void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy);

    /// <summary>By his number in the engine.</summary>
    InGamePlayer? getPlayerById(int id);

    /// <summary>Whom the engine has in goal; null in a match without players.</summary>
    InGamePlayer? KeeperOf(int team);

    /// <summary>He was sent off, or taken off injured, and nobody has come on for him.</summary>
    bool IsOff(InGamePlayer player);

    Transform? GetNearestPlayerToBall(int teamId);

    /// <summary>Of those on the pitch whose model is shown.</summary>
    Transform? GetNearestPlayerToPosition(int teamId, Vector3 ballPos);

    /// <param name="ignoreBallCarrier">Asks for the second nearest.</param>
    /// <param name="checkDir">The second nearest doesn't count when he stands on the other side of the point.</param>
    InGamePlayer? GetNearestGamePlayerToPosition(int teamId, Vector3 ballPos, bool ignoreBallCarrier, bool checkDir);

    /// <summary>A new man, not dressed yet.</summary>
    SceneObject InstantiatePlayer();
}
