using ContentBuilder.Sound.Signals;
using Platform;

namespace ContentBuilder.Sound.Mastering;

internal static class WavFile
{
    private const int SampleBytes = 2;

    public static void Save(string path, float[][] channels)
    {
        var bytes = channels[0].Length * channels.Length * SampleBytes;
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)channels.Length);
        file.Write(Signal.Rate);
        file.Write(Signal.Rate * channels.Length * SampleBytes);
        file.Write((short)(channels.Length * SampleBytes));
        file.Write((short)(8 * SampleBytes));
        file.Write("data"u8);
        file.Write(bytes);
        var random = new Random(1);
        for (var i = 0; i < channels[0].Length; i++)
            foreach (var x in channels)
            {
                // a trace of noise hides the steps of 16 bits in fading echoes
                var value = MathF.Round(x[i] * short.MaxValue + random.NextSingle() - random.NextSingle());
                file.Write((short)Math.Clamp(value, short.MinValue, short.MaxValue));
            }
    }

    /// <summary>The first channel at the working rate.</summary>
    public static float[] Read(string path)
    {
        var clip = AudioClip.Read(File.ReadAllBytes(path));
        var x = new float[clip.Frames];
        for (var i = 0; i < x.Length; i++) x[i] = clip.Samples[i * clip.Channels] / 32768f;
        return clip.Rate == Signal.Rate ? x : Resample(x, clip.Rate);
    }

    private static float[] Resample(float[] x, int rate)
    {
        const int reach = 16;
        var step = (double)rate / Signal.Rate;
        var y = new float[(int)(x.Length / step)];
        for (var i = 0; i < y.Length; i++)
        {
            var at = i * step;
            for (var k = Math.Max(0, (int)at - reach + 1); k <= Math.Min((int)at + reach, x.Length - 1); k++)
            {
                var distance = Math.PI * (at - k);
                var window = .5 + .5 * Math.Cos(distance / (reach + 1));
                y[i] += (float)(x[k] * window * (Math.Abs(distance) < 1e-9 ? 1 : Math.Sin(distance) / distance));
            }
        }
        return y;
    }
}
