namespace Platform;

public enum LogLevel { Info, Warn, Error }

/// <summary>The program's log: console, file and whoever listens. Any thread may write.</summary>
public static class Log
{
    private static readonly Lock Gate = new();
    private static StreamWriter? file;

    /// <summary>Lines below this level are dropped.</summary>
    public static LogLevel Filter { get; set; } = LogLevel.Info;

    /// <summary>Raised on the writing thread for every line that passes the filter.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warn(string text) => Write(LogLevel.Warn, text);
    public static void Error(string text) => Write(LogLevel.Error, text);
    public static void Error(string text, Exception e) => Write(LogLevel.Error, $"{text}: {e}");

    /// <summary>Also writes to this file, which begins anew.</summary>
    public static void ToFile(string path)
    {
        lock (Gate)
        {
            file?.Dispose();
            file = null;
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
                file = new StreamWriter(File.Open(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Print(LogLevel.Error, $"No log file: {e.Message}");
            }
        }
    }

    private static void Write(LogLevel level, string text)
    {
        if (level < Filter) return;
        lock (Gate)
        {
            Print(level, text);
            try
            {
                file?.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {level,-5} {text}");
            }
            catch (IOException)
            {
                file = null; // a full disk must not end the program
            }
        }
        Written?.Invoke(level, text);
    }

    private static void Print(LogLevel level, string text)
    {
        try
        {
            (level == LogLevel.Error ? Console.Error : Console.Out).WriteLine(text);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ObjectDisposedException)
        {
            // the output may lead to a full disk or to a terminal that was closed
        }
    }
}
