/*
 * Plays a looped tone through PulseAudio to a real server and listens to it at the server's
 * outputs. For each of two outputs it plugs one in, hears the tone while the loop ticks, hears it
 * again while the loop stands still, and unplugs it. The AudioSource is started once and must
 * survive the time without an output.
 */
using Platform.Desktop;

namespace Platform.Tests.Audio;

public sealed class SoundServerTests : IDisposable
{
    public SoundServerTests() => Loop.Reset();

    public void Dispose() => Loop.Reset();

    [SoundServerFact]
    public async Task The_last_output_may_vanish_and_the_next_one_is_heard_also_while_the_game_is_busy()
    {
        using var server = new SoundServer();
        // Declared after the server and so disposed before it.
        using var audio = new PulseAudio();
        Loop.Start(new NullHost(), new NullGpu(), audio);
        var tone = new SceneObject("tone").Add<AudioSource>();
        tone.clip = new AudioClip([.. Enumerable.Range(0, 4410).Select(static i => (short)(9000 * MathF.Sin(i * MathF.Tau / 100)))], 1, 44100);
        tone.loop = true;
        tone.Play();
        foreach (var output in (string[])["first", "second"])
        {
            server.Plug(output);
            // Listen blocks, so it goes to another thread while this one keeps the loop ticking.
            var loudest = Task.Run(() => server.Listen(output));
            Run(() => loudest.IsCompleted, 12);
            // The peak of 9000 arrives as 9000 * .7071 * .7, about 4455.
            Assert.InRange(await loudest, 4000, 5000);
            Thread.Sleep(500); // longer than the samples that were made ahead last
            Assert.InRange(server.Listen(output), 4000, 5000);
            server.UnplugAll();
            Run(static () => false, .2);
        }
    }

    private static void Run(Func<bool> enough, double seconds)
    {
        for (var end = Clock.Real + seconds; !enough() && Clock.Real < end; Thread.Sleep(10)) Loop.Tick(.01f);
    }
}
