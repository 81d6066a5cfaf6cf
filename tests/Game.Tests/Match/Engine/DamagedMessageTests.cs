/*
 * Sends a running match five malformed payloads under nearly every opcode, and checks that it
 * keeps going. The match must have started before the flood, and its clock must move on by another
 * 100 afterwards.
 */
namespace Game.Tests.Match.Engine;

public sealed class DamagedMessageTests : IDisposable
{
    private readonly PlayedMatch game = new();

    public void Dispose() => game.Dispose();

    /// <summary>All but those that end the match or tell of one that the engine has set up.</summary>
    [Fact]
    public void The_match_goes_on_after_every_kind_of_damaged_message()
    {
        var match = game.StartFriendly();
        game.Until(() => match.matchElapsedTime > 100);
        // These two are left out because they would change the course of the match by themselves.
        var codes = Enum.GetValues<OpCode>().Except([OpCode.GameOver, OpCode.StartMatch]).ToArray();
        byte[][] payloads = [[], [255], [8, .. Enumerable.Repeat<byte>(255, 11)], [10, 200, 1, 2], [1, 0, 0, 128, 9, 9, 9, 9]];
        foreach (var payload in payloads)
            foreach (var code in codes) SoccerMatchAI.ReadMessage((ushort)code, payload);
        var time = match.matchElapsedTime;
        game.Until(() =>
        {
            PlayedMatch.Continue();
            return match.matchElapsedTime > time + 100;
        });
        Assert.Equal(AIMatchState.Runing, match.CurrentState);
        // The damaged messages are expected to leave errors, which are accounted for here.
        game.Host.Expect("engine message");
    }
}
