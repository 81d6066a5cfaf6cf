using EngineMessages;

namespace HV;

public static partial class SoccerMatchAI
{
    private const int HoldMilliseconds = 35000;

    private static readonly InputData emptyInput = new() { NeedFramecount = 1 };

    public static void StartMatch(MatchConfig config) => Connection.Instance.WriteMessage(OpCode.StartMatch, config);

    public static void StopMatch() => Connection.Instance.WriteMessage(OpCode.StopMatch);

    /// <summary>Asks for more frames under this input; without one for a single frame.</summary>
    public static void DoStep(InputData? input = null) => Connection.Instance.WriteMessage(OpCode.RequestData, input ?? emptyInput);

    /// <summary>The user's kick at a set piece.</summary>
    public static void TakeSetPiece(HvInput kick) => Connection.Instance.WriteMessage(OpCode.CsHvInput, kick);

    /// <summary>The players are named by their database ids.</summary>
    public static void RequestSwitchPlayer(int teamId, int quitPlayerDatabaseId, int enterPlayerDatabaseId) =>
        Connection.Instance.WriteMessage(OpCode.SwitchPlayer,
            new SwtichPlayer { TeamId = teamId, QuitPlayerDatabaseId = quitPlayerDatabaseId, EnterPlayerDatabseId = enterPlayerDatabaseId });

    public static void TakeOff(int player) => Connection.Instance.WriteMessage(OpCode.CsSendOff, new IntValues { Values = { player } });
    public static void EnableInjury(int team) => Connection.Instance.WriteMessage(OpCode.CsTeamGoingToBeInjured, new IntValues { Values = { team } });

    /// <summary>Asks where a team stands for a ball at this place.</summary>
    public static void PreviewFormation(FloatValues question) => Connection.Instance.WriteMessage(OpCode.CsPreviewFormation, question);

    /// <summary>Changes the formation of the user's side.</summary>
    public static void ChangeFormation(string formationXml) =>
        Connection.Instance.WriteMessage(OpCode.ChangeFormation, new FormationInfo { FormationXml = formationXml });

    public static void ChangeAbilities(TeamData team) => Connection.Instance.WriteMessage(OpCode.CsUpdatePlayerProperty, team);

    /// <summary>Takes this much fatigue from each of the user's players.</summary>
    public static void RestoreStamina(float value) => Connection.Instance.WriteMessage(OpCode.CsRelaxFatigue, new FloatValues { Values = { value } });

    /// <summary>A scene is over: play goes on at once, with all men in place.</summary>
    public static void SkipPrepare() => Connection.Instance.WriteMessage(OpCode.CsSkipPrepare);

    /// <summary>A stopped match waits for <see cref="SkipPrepare"/>, though not for ever.</summary>
    public static void HoldRestart() => Connection.Instance.WriteMessage(OpCode.CsSkipPrepare, new IntValues { Values = { HoldMilliseconds } });

    /// <summary>The scorer's mates come to the place where his scene lets him end his show.</summary>
    /// <param name="front">Which way he looks there.</param>
    /// <param name="seconds">Until he is ready for them.</param>
    public static void GatherMates(Vector3 place, Vector3 front, float seconds, bool onKnees) =>
        Connection.Instance.WriteMessage(OpCode.CsCelebration, new FloatValues { Values = { place.X, place.Z, front.X, front.Z, seconds, onKnees ? 1 : 0 } });

    public static void QueryFatigue() => Connection.Instance.WriteMessage(OpCode.CsQueryFatigue);

    public static void RequestStatistics() => Connection.Instance.WriteMessage(OpCode.CRequestStatistics);

    public static void SetRuningState(bool play) => Connection.Instance.WriteMessage(OpCode.MatchIsRuning, new MatchRuning { Runing = play });

    /// <param name="position">In the scene's axes.</param>
    public static void SetBallPosition(Vector3 position) =>
        Connection.Instance.WriteMessage(OpCode.SetBallPosition, new FloatValues { Values = { position.X, position.Z, position.Y } });

    public static void ChangeRestartBallTaker(RestartBallTaker takers) => Connection.Instance.WriteMessage(OpCode.CsChangeRestartBallTaker, takers);

    public static void ChangeTactics(int teamId, TacticsData tactics) => ChangeTactics(teamId, tactics.ToText());

    public static void ChangeTactics(int teamId, string tacticsXml) =>
        Connection.Instance.WriteMessage(OpCode.CsChangeTactics, new TacticsInfo { TeamId = teamId, TacticsXml = tacticsXml });

    public static void ChangeConfigs(IReadOnlyDictionary<string, string> configs) =>
        Connection.Instance.WriteMessage(OpCode.CsUpdateFootballConfigList,
            new StringMapList { Keyvalues = { configs.Select(static entry => new StringMap { Key = entry.Key, Value = entry.Value }) } });
}
