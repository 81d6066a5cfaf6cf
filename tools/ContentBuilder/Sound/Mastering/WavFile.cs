using System.Numerics;
using ContentBuilder.Sound.Signals;
using Platform;

namespace ContentBuilder.Sound.Mastering;

internal static class WavFile
{
    private const int SampleBytes = 2;

    /// <param name="rate">Samples a second; a part of the working rate for what has no high tones.</param>
    public static void Save(string path, float[][] channels, int rate)
    {
        var step = Signal.Rate / rate;
        var bytes = channels[0].Length / step * channels.Length * SampleBytes;
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)channels.Length);
        file.Write(rate);
        file.Write(rate * channels.Length * SampleBytes);
        file.Write((short)(channels.Length * SampleBytes));
        file.Write((short)(8 * SampleBytes));
        file.Write("data"u8);
        file.Write(bytes);
        var random = new Random(1);
        for (var i = 0; i < channels[0].Length / step; i++)
            foreach (var x in channels)
            {
                // a trace of noise hides the steps of 16 bits in fading echoes
                var value = MathF.Round(x[i * step] * short.MaxValue + random.NextSingle() - random.NextSingle());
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
        var common = (int)BigInteger.GreatestCommonDivisor(rate, Signal.Rate);
        // the places between two old samples come again and again
        var weights = new float[Signal.Rate / common][];
        for (var place = 0; place < weights.Length; place++) weights[place] = Weights((double)place / weights.Length, reach);
        var y = new float[(int)((long)x.Length * Signal.Rate / rate)];
        for (var i = 0; i < y.Length; i++)
        {
            var at = (long)i * (rate / common);
            var (first, here) = ((int)(at / weights.Length) - reach + 1, weights[at % weights.Length]);
            for (var k = Math.Max(0, -first); k < here.Length && first + k < x.Length; k++) y[i] += x[first + k] * here[k];
        }
        return y;
    }

    /// <summary>How much the old samples on both sides count, by the distance from the last of the left ones.</summary>
    private static float[] Weights(double share, int reach)
    {
        var weights = new float[2 * reach];
        for (var k = 0; k < weights.Length; k++)
        {
            var distance = Math.PI * (share + reach - 1 - k);
            var window = .5 + .5 * Math.Cos(distance / (reach + 1));
            weights[k] = (float)(window * (Math.Abs(distance) < 1e-9 ? 1 : Math.Sin(distance) / distance));
        }
        return weights;
    }
}
