using EngineMessages;
using Football;

namespace HV;

/// <summary>The game's side of the match engine: starts it on a thread of its own, carries its messages and ends it.</summary>
public static partial class SoccerMatchAI
{
    private const int JoinMilliseconds = 3000;

    /// <summary>Where an engine in another process listens.</summary>
    private const ushort RemotePort = 10010;

    private static Thread? aiThread;

    static SoccerMatchAI() => Loop.OnReset(Forget);

    /// <summary>The engine takes messages, and its own arrive each frame.</summary>
    public static bool IsReady { get; private set; }

    /// <summary>Runs once, just before the engine counts as ready.</summary>
    public static Action? OnNetworkReady { get; set; }

    /// <summary>Names the folder of all saves, which loads the main save, and starts the engine.</summary>
    public static void StartEngine()
    {
        PlayerSetting.Savepath = Path.Combine(Device.DataFolder, "save");
        if (!CommonConfig.LocalMode) OnNotifyPort(RemotePort);
        else if (aiThread == null) StartEngineCode(Device.ContentFolders[0]);
    }

    /// <summary>Stops the engine; a second call does nothing.</summary>
    public static void ShutDownEngine()
    {
        MonoHelper.RemoveUpdateListener(UpdateNet);
        var stop = new InputData { Events = { new InputEvent { Type = InputEventType.KeyDown, Func = InputFunction.Stop } } };
        if (aiThread != null || (!CommonConfig.LocalMode && Connection.Instance.Connected)) DoStep(stop);
        if (aiThread == null) return;
        Log.Info("shutdown");
        if (aiThread.Join(JoinMilliseconds)) Log.Info("join");
        else Log.Warn("The match engine did not stop in time.");
        aiThread = null;
    }

    internal static void SendMessage(ushort opcode, ReadOnlySpan<byte> payload) => Library.send_message(opcode, payload);

    /// <summary>Takes a message from the engine's thread; its bytes are copied before the call returns.</summary>
    internal static void ReadMessage(ushort opcode, ReadOnlySpan<byte> payload)
    {
        var message = ObjectPool<ByteBuffer>.Instance.GetFromPool();
        message.SetLength(GameMessage.HeaderSize + payload.Length);
        message.Write([(byte)opcode, (byte)(opcode >> 8)]);
        message.Write(payload);
        Connection.Instance.Append(message);
    }

    private static void StartEngineCode(string resourceRoot)
    {
        var path = resourceRoot + "/data/";
        Library.set_logger(LogMessage);
        Library.set_notify_port(OnNotifyPort);
        Library.set_message_reader(ReadMessage);
        Library.set_assets_path(path, path.Length);
        aiThread = new Thread(RunEngine) { IsBackground = true, Name = "match engine", Priority = ThreadPriority.AboveNormal };
        aiThread.Start();
    }

    private static void LogMessage(string text) => Log.Info(text);

    /// <summary>Nothing may leave the thread's body: an exception there would end the program.</summary>
    private static void RunEngine()
    {
        try
        {
            Library.match_init("", 0);
        }
        catch (Exception e)
        {
            Log.Error("The match engine ended", e);
        }
    }

    private static void OnNotifyPort(ushort port)
    {
        Log.Info($"port:{port}");
        CommonConfig.ServerPort = port;
        MonoHelper.AddTaskToMainThread(StartNetWork);
    }

    private static void StartNetWork()
    {
        if (IsReady) return;
        Connection.Instance.AddListener(ReceiveEngineMessage);
        MonoHelper.AddUpdateListener(UpdateNet);
        OnNetworkReady?.Invoke();
        IsReady = true;
    }

    private static void UpdateNet() => Connection.Instance.OnUpdate(Clock.Delta);

    private static void Forget()
    {
        ShutDownEngine();
        (IsReady, OnNetworkReady) = (false, null);
        ForgetEvents();
    }
}
