/*
 * Checks the socket client against a listener on this machine, first with hand-made bytes and then
 * with a whole match. A frame is a two-byte length, low byte first, then a two-byte opcode and the
 * payload; the length counts the opcode. Serve plays the engine's part on a background thread, one
 * connection for each call. Received messages wait in the client until DispatchMessage hands them
 * out.
 */
using System.Net;
using System.Net.Sockets;
using EngineMessages;
using static Game.Tests.PlayedMatch;

namespace Game.Tests.Match.Engine;

public sealed class TcpTests : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free one, which Port reads back once the listener has started.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public TcpTests() => listener.Start();

    private int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    public void Dispose()
    {
        // The setting is static, so it is put back for the tests that follow.
        CommonConfig.LocalMode = true;
        listener.Dispose();
    }

    [Fact]
    public void Messages_are_framed_however_the_bytes_arrive_and_one_without_an_opcode_ends_the_connection()
    {
        using var host = TestHost.Headless();
        List<string> heard = [];
        string? reason = null;
        var client = new Client(nodelay: true);
        client.OnReceiveMessage += message => heard.Add($"{message.OpCode}:{Convert.ToHexString(message.Payload)}");
        client.OnDisconnectEvent += text => reason = text;
        Assert.True(client.Connect("localhost", Port));
        using var peer = listener.AcceptSocket();

        // Two whole frames and the start of a third, cut in the middle of its opcode: 9 comes now
        // and 1 with the next send, which makes 9 + 256 = 265.
        peer.Send([2, 0, 11, 0, 3, 0, 5, 0, 7, 4, 0, 9]);
        Await(() => client.Waiting == 2);
        peer.Send([1, 0xAB, 0xCD]);
        Await(() => client.Waiting == 3);
        client.DispatchMessage();
        Assert.Equal(["11:", "5:07", "265:ABCD"], heard);

        // A good frame, then one of length 1, too short for an opcode. The connection ends, and
        // the good message still waiting is not handed out, so the count stays at 3.
        peer.Send([2, 0, 11, 0, 1, 0, 0]);
        Await(() => reason != null);
        client.DispatchMessage();
        Assert.Equal((false, 3), (client.Connected, heard.Count));
    }

    [Fact]
    public void What_was_written_is_sent_before_the_end_but_a_message_that_is_too_long_is_not()
    {
        using var host = TestHost.Headless();
        var client = new Client(nodelay: true);
        client.Connect(IPAddress.Loopback, Port);
        using var peer = listener.AcceptTcpClient();
        // The text alone fills the largest length that two bytes can hold, so with the opcode the
        // frame cannot be described.
        client.WriteMessage(OpCode.ChangeFormation, new FormationInfo { FormationXml = new string('x', ushort.MaxValue) });
        host.Expect("too long");
        client.WriteMessage(OpCode.StopMatch);
        client.Disconnect();
        using var received = new MemoryStream();
        // CopyTo returns only when the client has closed its end, so this reads everything that
        // was sent before the end.
        peer.GetStream().CopyTo(received);
        Assert.Equal([2, 0, 11, 0], received.ToArray());
    }

    [Fact]
    public void A_whole_match_runs_against_an_engine_behind_a_listener_and_a_broken_connection_leads_to_the_menu()
    {
        CommonConfig.LocalMode = false;
        CommonConfig.AIKeyboard = true;
        using var game = new PlayedMatch();
        Assert.Equal(10010, CommonConfig.ServerPort);
        (CommonConfig.ServerIp, CommonConfig.ServerPort) = ($"{IPAddress.Loopback}", Port);
        // Must come before the match starts, as somebody has to accept the connection and answer.
        Serve(mostMessages: int.MaxValue);
        game.StartFriendly().PlaySpeed = 20;
        game.Until(static () =>
        {
            Continue();
            return InLobby;
        }, seconds: 120);
        Assert.True(TestSample.matchData!.isFinished);

        // After 20 messages the thread leaves its loop and disposes the socket, which breaks the
        // line in mid-match.
        Serve(mostMessages: 20);
        game.StartFriendly();
        game.Until(static () => PlayedMatch.Match == null && ViewManager.Instance.IsWindowOpen(WindowID.Win_Confirm));
        game.Host.Expect("The match engine does not answer.");
        // a request may have been on its way when the line broke
        if (game.Host.Errors.Count > 0) game.Host.Expect("send msg");
    }

    private static void Await(Func<bool> answer) => Assert.True(SpinWait.SpinUntil(answer, 10_000));

    /// <summary>Our engine as a program of its own would offer it, for one connection.</summary>
    private void Serve(int mostMessages) => new Thread(() =>
    {
        using var peer = listener.AcceptTcpClient();
        peer.NoDelay = true;
        var reader = new BinaryReader(peer.GetStream());
        // The engine's answers gather in the buffer and go out together with the flush after each
        // request.
        var writer = new BinaryWriter(new BufferedStream(peer.GetStream(), 1 << 20));
        var engine = new Football.Engine(static _ => { }, (opcode, payload) =>
        {
            writer.Write((ushort)(payload.Length + 2));
            writer.Write(opcode);
            writer.Write(payload);
        });
        try
        {
            for (var i = 0; i < mostMessages; i++)
            {
                var length = reader.ReadUInt16();
                // The opcode is read before the payload because arguments are evaluated in order.
                // At the end of the stream the reader throws an EndOfStreamException, which is an
                // IOException and so ends the loop below.
                engine.Receive(reader.ReadUInt16(), reader.ReadBytes(length - 2));
                writer.Flush();
            }
        }
        catch (IOException)
        {
            // the game has hung up
        }
    })
    { IsBackground = true }.Start();
}
