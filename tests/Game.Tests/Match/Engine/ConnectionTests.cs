/*
 * Checks how the connection hands messages to its listeners. ReadMessage only queues a message,
 * and OnUpdate delivers what is waiting, so each test queues first and then updates.
 */
namespace Game.Tests.Match.Engine;

public sealed class ConnectionTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();
    private readonly List<string> heard = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void Every_listener_hears_every_message_in_order_and_new_ones_wait_for_the_next_frame()
    {
        Connection.Instance.AddListener(m =>
        {
            heard.Add($"a{m.OpCode}:{m.Payload.Length}");
            // Queued during delivery, so message 9 must wait for the second update.
            if (m.OpCode == 7) SoccerMatchAI.ReadMessage(9, []);
            // Thrown after the queueing: the other listener must still hear 7, and both must still
            // hear 2000.
            if (m.OpCode == 7) throw new InvalidOperationException("on purpose");
        });
        Connection.Instance.AddListener(m => heard.Add($"b{m.OpCode}"));
        SoccerMatchAI.ReadMessage(7, [1, 2]);
        SoccerMatchAI.ReadMessage(2000, []);
        Connection.Instance.OnUpdate(0);
        Assert.Equal(["a7:2", "b7", "a2000:0", "b2000"], heard);
        host.Expect("on purpose");

        heard.Clear();
        Connection.Instance.OnUpdate(0);
        Assert.Equal(["a9:0", "b9"], heard);
    }

    [Fact]
    public void A_new_connection_forgets_what_was_on_its_way()
    {
        Connection.Instance.AddListener(m =>
        {
            heard.Add($"{m.OpCode}");
            // Connecting while message 1 is being delivered drops message 2, so two updates bring
            // only the first.
            Connection.Instance.Connect();
        });
        SoccerMatchAI.ReadMessage(1, [1]);
        SoccerMatchAI.ReadMessage(2, [2]);
        Connection.Instance.OnUpdate(0);
        Connection.Instance.OnUpdate(0);
        Assert.Equal(["1"], heard);
    }
}
