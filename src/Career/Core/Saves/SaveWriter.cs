using System.Collections.Concurrent;

namespace HV;

/// <summary>
/// Writes save files beside the main thread, one after another. Each is complete at any moment:
/// it is written under another name, flushed to the disk and then renamed.
/// </summary>
internal static class SaveWriter
{
    private const string Unfinished = ".tmp";

    /// <summary>The copies of one save are written within less.</summary>
    private const int LaterSeconds = 5;

    /// <summary>Before each attempt: a virus scanner or a backup may hold a file for a moment.</summary>
    private static readonly int[] PausesMs = [0, 50, 150, 300, 500];

    private static readonly BlockingCollection<SaveJob> Jobs = [];
    private static readonly ManualResetEventSlim Idle = new(true);
    private static readonly ConcurrentDictionary<string, bool> Spared = [];

    /// <summary>Files of records of which no copy could be written the last time.</summary>
    private static readonly ConcurrentDictionary<string, bool> Behind = [];

    private static readonly Lock Gate = new();
    private static int waiting;
    private static Thread? worker;

    // the next test deletes the folder of this one
    static SaveWriter() => Loop.OnReset(static () =>
    {
        Finish(TimeSpan.FromMinutes(2));
        Spared.Clear();
        Behind.Clear();
    });

    /// <summary>For a file that did not load and is still in its place: it may hold what nobody else has.</summary>
    public static void NeverWrite(string path) => Spared[Path.GetFullPath(path)] = true;

    public static void Write(SaveJob job)
    {
        lock (Gate)
        {
            waiting++;
            Idle.Reset();
            if (worker == null)
            {
                worker = new Thread(Work) { IsBackground = true, Name = "saves" };
                worker.Start();
            }
        }
        Jobs.Add(job);
    }

    /// <summary>Waits until everything handed over is on the disk.</summary>
    public static bool Finish(TimeSpan longest) => Idle.Wait(longest);

    public static void WriteNow(string path, ReadOnlySpan<byte> image)
    {
        var unfinished = path + Unfinished;
        // the folder may have been deleted while the game runs
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None);
        try
        {
            using (file)
            {
                file.Write(image);
                file.Flush(flushToDisk: true);
            }
            DateAfter(path, unfinished);
            File.Move(unfinished, path, overwrite: true);
        }
        catch
        {
            // on a full disk it would take the room of all other saves
            File.Delete(unfinished);
            throw;
        }
    }

    /// <summary>Of several copies the newest counts, also when the clock was set back between them.</summary>
    private static void DateAfter(string last, string next)
    {
        try
        {
            var time = File.GetLastWriteTimeUtc(last);
            if (File.GetLastWriteTimeUtc(next) < time) File.SetLastWriteTimeUtc(next, time.AddSeconds(LaterSeconds));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{last} may seem older than it is: {e.Message}");
        }
    }

    private static void Work()
    {
        foreach (var job in Jobs.GetConsumingEnumerable())
        {
            if (!TryWrite(job)) MonoHelper.AddTaskToMainThread(() => Report(job));
            lock (Gate)
                if (--waiting == 0) Idle.Set();
        }
    }

    private static void Report(SaveJob failed)
    {
        PlayerSetting.Troubles.Add(SaveTrouble.NotWritten);
        failed.Failed();
    }

    private static bool TryWrite(SaveJob job)
    {
        byte[]? image = job.Record == null ? null : [.. SaveImage.Digest(job.Record), .. job.Record];
        var left = job.Paths.Where(static path => !Spared.ContainsKey(Path.GetFullPath(path))).ToList();
        if (left.Count == 0) return false;
        left.ForEach(static path => Behind.TryRemove(path, out _));
        // what goes may be the only record of what could not be written
        if (image == null && !Behind.IsEmpty) return false;
        var copies = left.Count;
        var reasons = new List<string>();
        foreach (var pause in PausesMs)
        {
            Thread.Sleep(pause);
            reasons.Clear();
            left.RemoveAll(path => TryWrite(path, image, reasons));
            if (left.Count == 0) return true;
        }
        reasons.ForEach(Log.Error);
        if (image != null && left.Count == copies) left.ForEach(static path => Behind[path] = true);
        return false;
    }

    private static bool TryWrite(string path, byte[]? image, List<string> reasons)
    {
        try
        {
            if (image != null) WriteNow(path, image);
            else if (File.Exists(path)) File.Delete(path);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            reasons.Add($"{path} could not be saved: {e.Message}");
            return false;
        }
    }
}
