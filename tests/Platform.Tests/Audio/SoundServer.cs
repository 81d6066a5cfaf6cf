/*
 * Runs a private pulseaudio process in a temporary folder and reaches it through a socket there.
 * The constructor starts it and waits until it can be reached; Plug and UnplugAll then add and
 * remove silent outputs through pactl, and Listen records what one of them plays. The server
 * address is set for the whole process, so two of these can't be used side by side.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Platform.Tests.Audio;

/// <summary>A sound server for one test. Its outputs have no speakers, but can be listened to.</summary>
internal sealed partial class SoundServer : IDisposable
{
    public const string Program = "/usr/bin/pulseaudio";

    private readonly string folder = Directory.CreateTempSubdirectory("sound").FullName;
    private readonly Process process;

    public SoundServer()
    {
        // the library reads the address from the process, whose variables the runtime only copies
        Assert.Equal(0, SetVariable("PULSE_SERVER", "unix:" + Socket, 1));
        var module = "module-native-protocol-unix auth-anonymous=1 socket=" + Socket;
        // Without a daemon the process started here is the server itself, so Dispose can kill it.
        // It takes no default setup, doesn't leave when idle, and writes no pid file that could
        // clash with another server.
        process = Start(Program, "-n", "--daemonize=no", "--exit-idle-time=-1", "--use-pid-file=no", "-L", module);
        Assert.True(SpinWait.SpinUntil(() => File.Exists(Socket), 10_000));
    }

    private string Socket => Path.Combine(folder, "socket");

    public void Plug(string output) => Tell("load-module", "module-null-sink", "sink_name=" + output);
    public void UnplugAll() => Tell("unload-module", "module-null-sink");

    /// <summary>Waits for a sound and answers the loudest sample of its first half second.</summary>
    public int Listen(string output)
    {
        using var recorder = Start("/usr/bin/parec", "--latency-msec=20", "--raw", "--format=s16le", "--channels=1", "-d", output + ".monitor");
        // If no samples arrive for ten seconds, killing the recorder ends its stream, and
        // ReadExactly throws instead of waiting forever.
        using var patience = new Timer(_ => recorder.Kill(), null, 10_000, Timeout.Infinite);
        var samples = new short[4410];
        var loudest = 0;
        // A block is a tenth of a second at parec's usual 44100. Silent blocks before the sound
        // don't count; from the first loud one on, five are taken.
        for (var more = 5; more > 0; more -= loudest > 0 ? 1 : 0)
        {
            recorder.StandardOutput.BaseStream.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
            loudest = Math.Max(loudest, samples.Max());
        }
        recorder.Kill();
        return loudest;
    }

    public void Dispose()
    {
        process.Kill();
        // The process must be gone before its folder is deleted.
        process.WaitForExit();
        process.Dispose();
        Directory.Delete(folder, recursive: true);
        SetVariable("PULSE_SERVER", "", 1);
    }

    private void Tell(params string[] command)
    {
        using var teller = Start("/usr/bin/pactl", command);
        teller.WaitForExit();
        // pactl has finished by now, so on return the output is really there or gone, and a
        // refused command fails the test.
        Assert.Equal(0, teller.ExitCode);
    }

    private Process Start(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        // Keeps settings and runtime files out of the user's own folders.
        foreach (var name in (ReadOnlySpan<string>)["HOME", "XDG_RUNTIME_DIR"]) start.Environment[name] = folder;
        start.Environment["PULSE_SERVER"] = "unix:" + Socket;
        return Process.Start(start)!;
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replace);
}
