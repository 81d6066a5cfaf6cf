using System.Numerics;

namespace ContentBuilder.Sound.Signals;

/// <summary>How a place answers to a signal at one ear.</summary>
internal sealed class Echo
{
    private readonly Fourier fourier;
    private readonly Complex[] spectrum;
    private readonly int length;

    /// <param name="response">what a single snap leaves behind</param>
    public Echo(float[] response)
    {
        length = response.Length;
        fourier = new Fourier((int)BitOperations.RoundUpToPowerOf2((uint)length * 2));
        spectrum = new Complex[fourier.Size];
        for (var i = 0; i < length; i++) spectrum[i] = response[i];
        fourier.Forth(spectrum);
    }

    /// <summary>The whole answer, longer than the signal.</summary>
    public float[] Of(float[] x)
    {
        var answer = new float[x.Length + length - 1];
        var step = fourier.Size - length + 1;
        var block = new Complex[fourier.Size];
        // the second half of a pair rides along as the imaginary part
        for (var from = 0; from < x.Length; from += 2 * step)
        {
            Array.Clear(block);
            for (var i = 0; i < step && from + i < x.Length; i++)
                block[i] = new Complex(x[from + i], from + step + i < x.Length ? x[from + step + i] : 0);
            fourier.Forth(block);
            for (var i = 0; i < block.Length; i++) block[i] = Fourier.Product(block[i], spectrum[i]);
            fourier.Back(block);
            for (var i = 0; i < block.Length; i++)
            {
                if (from + i < answer.Length) answer[from + i] += (float)block[i].Real;
                if (from + step + i < answer.Length) answer[from + step + i] += (float)block[i].Imaginary;
            }
        }
        return answer;
    }
}
