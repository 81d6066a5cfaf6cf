using System.Numerics;

namespace ContentBuilder.Sound.Signals;

/// <summary>Turns blocks of one size, a power of two, into their spectrum and back.</summary>
internal sealed class Fourier
{
    private readonly Complex[] turns;

    public Fourier(int size)
    {
        Size = size;
        turns = new Complex[size / 2];
        for (var i = 0; i < turns.Length; i++) turns[i] = Complex.FromPolarCoordinates(1, -2 * Math.PI * i / size);
    }

    public int Size { get; }

    /// <summary>Leaves the spectrum in an order of its own, which <see cref="Back"/> and products don't mind.</summary>
    public void Forth(Complex[] x)
    {
        for (var half = Size / 2; half > 0; half /= 2)
            for (var from = 0; from < Size; from += 2 * half)
                for (int i = from, t = 0; i < from + half; i++, t += Size / 2 / half)
                {
                    var (a, b) = (x[i], x[i + half]);
                    x[i] = a + b;
                    x[i + half] = Product(a - b, turns[t]);
                }
    }

    public void Back(Complex[] x)
    {
        for (var half = 1; half < Size; half *= 2)
            for (var from = 0; from < Size; from += 2 * half)
                for (int i = from, t = 0; i < from + half; i++, t += Size / 2 / half)
                {
                    var (a, b) = (x[i], Product(x[i + half], Complex.Conjugate(turns[t])));
                    x[i] = a + b;
                    x[i + half] = a - b;
                }
        for (var i = 0; i < Size; i++) x[i] /= Size;
    }

    public static Complex Product(Complex a, Complex b) =>
        new(a.Real * b.Real - a.Imaginary * b.Imaginary, a.Real * b.Imaginary + a.Imaginary * b.Real);
}
