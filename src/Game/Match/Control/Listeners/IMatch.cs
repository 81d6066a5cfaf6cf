using EngineMessages;

namespace HV;

/// <summary>The running match as its listeners see it.</summary>
public interface IMatch
{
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
}
