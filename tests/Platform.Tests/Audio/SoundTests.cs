/*
 * Checks mixing, timing, pitch and placing of sounds by looking at the samples a pretend device
 * has played. Speakers takes samples in blocks as loop time passes; the tests start and change
 * sources, tick the loop, and then search its record. Played holds left and right in turn, so a
 * count of frames is doubled there, while Channel gives one side with one sample a frame. The last
 * test swaps in a device without sound.
 */
namespace Platform.Tests.Audio;

public sealed class SoundTests : IDisposable
{
    // a single channel lies on both sides with 0.707, and 0.7 on everything
    private const float Flat = .7071f * .7f;

    private readonly Speakers speakers = new();

    public SoundTests()
    {
        Loop.Reset();
        Loop.Start(new NullHost(), new NullGpu(), speakers);
    }

    public void Dispose() => Loop.Reset();

    /// <summary>A tone that begins and ends in the middle of a swing, the worst case for clicks.</summary>
    private static AudioClip Tone(float hertz, float seconds, float height = .5f, int channels = 1, int rate = 44100)
    {
        var samples = new short[(int)(seconds * rate) * channels];
        // The whole division gives all channels of a frame the same value. A cosine starts at its
        // peak, so an unfaded start would be a jump.
        for (var i = 0; i < samples.Length; i++) samples[i] = (short)(MathF.Cos(i / channels * hertz * MathF.Tau / rate) * height * short.MaxValue);
        return new AudioClip(samples, channels, rate);
    }

    private static AudioSource Source(AudioClip clip)
    {
        var source = new SceneObject("source").Add<AudioSource>();
        source.clip = clip;
        return source;
    }

    private static void Run(float seconds)
    {
        // Rounds up to whole frames: .04 seconds are 2.4 frames and give three ticks.
        for (var i = 0; i < seconds * 60; i++) Loop.Tick(1 / 60f);
    }

    private static float SteepestStep(float[] samples) => samples.Zip(samples.Skip(1), static (a, b) => MathF.Abs(b - a)).Max();

    [Fact]
    public void Thirty_sounds_start_stop_loop_and_end_without_a_gap_or_a_click()
    {
        const float hertz = 60, height = 1 / 30f; // started in the rhythm of the frames, they swing nearly together
        // Every third source is a half-second loop, the others last four seconds. Both hold whole
        // swings, 30 and 240, so the loop's seam itself makes no step. Thirty heights of 1/30 add
        // up to 1 at most.
        var sources = Enumerable.Range(0, 30).Select(i => Source(Tone(hertz, i % 3 == 1 ? .5f : 4, height))).ToArray();
        for (var i = 0; i < sources.Length; i++)
        {
            sources[i].loop = i % 3 == 1;
            sources[i].Play();
            Loop.Tick(i % 4 == 0 ? .1f : 1 / 60f); // now and then a slow frame
        }
        Run(.5f);
        Assert.InRange(speakers.Channel(0).Max(), Flat / 2, Flat);
        for (var i = 0; i < 10; i++)
        {
            // Each round stops one source, softens another and starts a third again that is still
            // playing, three places where a click could arise.
            sources[i].Stop();
            sources[i + 10].volume = .2f;
            sources[i + 20].Play();
            Run(.04f);
        }
        Run(4);
        Assert.Equal(0, speakers.Gaps);
        // so fast the tones rise; those that begin in one frame add the millisecond in which they fade in
        var swing = hertz * MathF.Tau / Speakers.Rate;
        // The limit is (.00785 + .00208) * Flat, about .0049. The lower bound makes sure that
        // there was sound at all.
        Assert.InRange(SteepestStep(speakers.Channel(0)), .001f, (30 * height * swing + 3 * height / 48) * Flat);
    }

    [Fact]
    public void A_sound_begins_changes_and_ends_in_the_frame_that_says_so()
    {
        Run(1);
        var source = Source(Tone(1000, 5));
        source.Play();
        Loop.Tick(1 / 60f);
        // The device takes its blocks before it asks the mixer for new samples, so what the tick
        // with Play mixed is played from this index on.
        var start = speakers.Played.Count;
        Run(.5f);
        // The tone must be heard within 20 frames, less than half a millisecond, and not after the
        // samples mixed earlier.
        Assert.InRange(speakers.Played.FindIndex(static s => MathF.Abs(s) > .01f) - start, 0, 2 * 20);
        source.volume = .1f;
        Loop.Tick(1 / 60f);
        var softer = speakers.Played.Count;
        Run(.5f);
        // Volume .1 on a height of .5 gives .05. The first 240 frames, five milliseconds, are
        // skipped because the volume may still be sliding.
        Assert.InRange(speakers.Played.Skip(softer + 2 * 240).Max(), .04f * Flat, .051f * Flat);
        source.Stop();
        Loop.Tick(1 / 60f);
        var stop = speakers.Played.Count;
        Run(.5f);
        Assert.InRange(speakers.Played.FindLastIndex(static s => s != 0) - stop, 0, 2 * 240);
    }

    [Theory]
    [InlineData(1, 440)]
    [InlineData(2, 880)]
    [InlineData(.5f, 220)]
    public void Pitch_changes_tone_and_length(float pitch, int hertz)
    {
        var source = Source(Tone(440, 1));
        source.pitch = pitch;
        source.Play();
        Run(.4f);
        // Skips the first 50 milliseconds and looks at 9600 frames, a fifth of a second, so the
        // upward crossings of zero number hertz / 5: 88 for 440.
        var left = speakers.Channel(0).AsSpan(2400, 9600).ToArray();
        var swings = left.Zip(left.Skip(1), static (a, b) => a < 0 && b >= 0).Count(static up => up);
        Assert.InRange(swings, hertz / 5 - 1, hertz / 5 + 1);
        while (source.IsPlaying) Loop.Tick(1 / 60f);
        // The clip lasts one second, so pitch 2 ends it after .5 and pitch .5 after 2, with about
        // two frames to spare.
        Assert.InRange(Clock.Real, 1 / pitch, 1 / pitch + .04f);
    }

    /// <summary>
    /// Loudness falls evenly to nothing at 100: .5 is left at 50 and .6 at 40. To the side its
    /// power is shared out unevenly but kept: .839² + .133² is about 2 * .6².
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 1, 1)]
    [InlineData(1, 0, 50, .5, .5)]
    [InlineData(1, 0, 100, 0, 0)]
    [InlineData(1, -40, 0, .839, .133)]
    public void A_place_makes_a_sound_softer_and_moves_it_to_a_side(float spatial, float x, float z, double left, double right)
    {
        new SceneObject("ears").Add<AudioListener>();
        var source = Source(Tone(500, 1));
        source.Transform.Position = new(x, 0, z);
        source.spatial = spatial;
        source.Play();
        Run(.5f);
        const float full = .5f * Flat;
        // Divided by the height of an unplaced tone, so 1 means unchanged; compared to one
        // decimal.
        Assert.Equal(left, speakers.Channel(0).AsSpan(2400, 4800).ToArray().Max() / full, 1);
        Assert.Equal(right, speakers.Channel(1).AsSpan(2400, 4800).ToArray().Max() / full, 1);
    }

    [Fact]
    public void Without_a_device_a_sound_ends_too_and_a_sleeping_object_is_silent()
    {
        Loop.Start(new NullHost(), new NullGpu(), new NullAudio());
        var (once, round) = (Source(Tone(100, .5f)), Source(Tone(100, .5f)));
        round.loop = true;
        once.Play();
        round.Play();
        for (var i = 0; i < 45; i++) Loop.Tick(1 / 60f);
        Assert.Equal((false, true), (once.IsPlaying, round.IsPlaying));
        // After 45 frames, .75 seconds, the loop of .5 is .25 into its second round.
        Assert.Equal(.25f, round.Time, 3);
        round.Owner.SetActive(false);
        Assert.False(round.IsPlaying);
    }
}
