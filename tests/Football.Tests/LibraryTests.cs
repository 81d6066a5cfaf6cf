using System.Collections.Concurrent;
using Google.Protobuf;
using Support;

namespace Football.Tests;

public class LibraryTests
{
    [Fact]
    public void The_engine_runs_on_its_own_thread_until_it_is_stopped()
    {
        var ports = new ConcurrentQueue<ushort>();
        var codes = new ConcurrentQueue<OpCode>();
        Library.set_logger(_ => { });
        Library.set_notify_port(ports.Enqueue);
        Library.set_message_reader((code, _) => codes.Enqueue((OpCode)code));
        Library.set_assets_path("data/", 5);
        var thread = new Thread(() => Library.match_init("", 0)) { IsBackground = true };
        thread.Start();
        Library.send_message((ushort)OpCode.StartMatch, SampleMatch.Config(5, 70, 70).ToByteArray());
        Library.send_message((ushort)OpCode.RequestData, new InputData { NeedFramecount = 4 }.ToByteArray());
        Library.send_message((ushort)OpCode.RequestData, new InputData { Events = { new InputEvent { Func = InputFunction.Stop } } }.ToByteArray());

        for (var patience = new Patience(120); !thread.Join(0);) Assert.False(patience.IsOver, "The engine never stopped.");
        Assert.Single(ports);
        Assert.Equal(OpCode.StartMatch, codes.First());
        Assert.Equal(4, codes.Count(code => code == OpCode.FrameDetail));
    }
}
