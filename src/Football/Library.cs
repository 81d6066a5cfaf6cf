namespace Football;

/// <summary>A line for the program's log; may come from the engine's thread.</summary>
public delegate void LogText(string text);

/// <summary>The engine accepts messages from now on.</summary>
public delegate void PortReady(ushort port);

/// <summary>One message from the engine; the payload is valid only during the call.</summary>
public delegate void MessageReader(ushort opcode, ReadOnlySpan<byte> payload);

/// <summary>The match engine as the game knows it: six functions and three callbacks.</summary>
public static class Library
{
    private const ushort Port = 10010;

    private static readonly Inbox Inbox = new();
    private static LogText log = _ => { };
    private static PortReady notifyPort = _ => { };
    private static MessageReader read = (_, _) => { };
    private static Engine? engine;
    private static volatile bool running;

    /// <summary>The engine is not at work: tools may look at its match, or set up a situation.</summary>
    internal static bool Resting => !running || Inbox.Resting;

    /// <summary>The match being played, for tools.</summary>
    internal static Match? Match => engine?.Match;

    public static void set_logger(LogText f) => log = f;

    public static void set_notify_port(PortReady f) => notifyPort = f;

    public static void set_message_reader(MessageReader f) => read = f;

    /// <summary>The engine brings all its data along; the path is only noted in the log.</summary>
    public static void set_assets_path(string path, int length) => log($"match engine data in {path[..Math.Clamp(length, 0, path.Length)]}");

    /// <summary>Runs the engine on the calling thread until a stop input arrives.</summary>
    public static int match_init(string parameters, int length)
    {
        engine = new Engine(log, read);
        running = true;
        notifyPort(Port);
        while (!engine.Stopped) Inbox.Take(engine.Receive);
        running = false;
        return 0;
    }

    public static void send_message(ushort opcode, ReadOnlySpan<byte> payload) => Inbox.Put(opcode, payload);
}
