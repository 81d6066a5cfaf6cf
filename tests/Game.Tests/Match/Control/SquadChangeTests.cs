using EngineMessages;

namespace Game.Tests.Match.Control;

public sealed class SquadChangeTests : IDisposable
{
    private readonly PlayedMatch game = new();

    public void Dispose() => game.Dispose();

    /// <summary>He changes ends of the row with nobody: every other model still follows its own man.</summary>
    [Fact]
    public void A_substitute_for_a_man_who_was_taken_off_plays_in_his_place()
    {
        var match = game.StartFriendly();
        game.Until(() => match.matchElapsedTime > 60);
        var (leaving, entering) = (match.inGamePlayers[0][3], match.inGamePlayers[0][14]);
        var (number, model) = (leaving.aiMatchPlayerId, leaving.playerBoneHolder!);

        match.RequestPlayerOff(number);
        game.Until(() => match.Players[0, 10] == model);
        AssertOrder(match, 10);

        SoccerMatchAI.RequestSwitchPlayer(0, leaving.databaseId, entering.databaseId);
        game.Until(() => entering.playerBoneHolder == model);
        Assert.Same(model, match.Players[0, 3]);
        Assert.Equal((number, false, true, false), (entering.aiMatchPlayerId, entering.benched, leaving.benched, leaving.switchable));
        AssertOrder(match, 11);
    }

    [Fact]
    public void A_shoot_out_ends_when_the_teams_have_left_the_pitch()
    {
        var match = game.StartFriendly();
        game.Until(() => match.matchElapsedTime > 60);
        Send(OpCode.MatchPhaseChanged, new MatchPhaseChanged { ChangeToPhase = MatchPhase.Penalties });
        game.Until(() =>
        {
            PlayedMatch.Continue();
            return match is { CurrentMatchPhase: MatchPhase.Penalties, CurrentState: AIMatchState.Runing };
        });
        Send(OpCode.MatchScoreChanged, new MatchScoreChanged { Scores = { 3, 2 }, GoalInfo = new GoalInfo { Playerid = match.inGamePlayers[0][9].databaseId } });
        Send(OpCode.GameOver, new GameOver());
        game.Until(() =>
        {
            PlayedMatch.Continue();
            return PlayedMatch.InLobby;
        });
        Assert.Equal((3, 2), (TestSample.matchData!.homeScore, TestSample.matchData.awayScore));
        Assert.Empty(TestSample.matchData.Goals);
    }

    private static void AssertOrder(TestSample match, int onPitch) =>
        Assert.Equal(
            match.inGamePlayers[0].Where(static p => p.playerBoneHolder != null).OrderBy(static p => p.aiMatchPlayerId).Select(static p => p.playerBoneHolder!).Where(m => onPitch == 11 || m != match.Players[0, 10]),
            Enumerable.Range(0, onPitch).Select(i => match.Players[0, i]));

    private static void Send(OpCode code, Google.Protobuf.IMessage message) => SoccerMatchAI.ReadMessage((ushort)code, Schema.Records.Write(message));
}
