namespace HV;

/// <summary>Hands the running loop to the game.</summary>
public static class GameStart
{
    public static void Begin()
    {
        Layers.Define();
        FlatBuffers.ByteBufferPool.Warn = Log.Warn;
        Template.Use(typeof(GameData).Assembly);
        Template.Use(typeof(GameStart).Assembly);
        Scenes.Load("Scenes/Boot");
    }

    /// <summary>For a game that runs by the real clock: what happens for the first time in a match shall not halt it.</summary>
    public static Thread Precompile() => Precompiler.Begin(
        typeof(GameStart).Assembly, typeof(GameData).Assembly, typeof(Loop).Assembly, typeof(Football.Library).Assembly,
        typeof(EngineMessages.MatchConfig).Assembly);
}
