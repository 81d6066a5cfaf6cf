namespace ContentBuilder.Sound.Signals;

/// <summary>Left and right, mixed from many signals. In a loop everything goes on round the end, echoes too, so that no seam is heard.</summary>
internal sealed class Stereo(double seconds, bool loop = false)
{
    public float[] Left { get; private set; } = new float[Signal.Samples(seconds)];
    public float[] Right { get; private set; } = new float[Signal.Samples(seconds)];
    public int Length => Left.Length;

    /// <param name="side">-1 is left, 1 is right</param>
    public void Add(float[] x, double at, double gain = 1, double side = 0, double speed = 1)
    {
        var angle = (side + 1) * Math.PI / 4;
        var (left, right) = ((float)(gain * Math.Cos(angle) * Math.Sqrt(2)), (float)(gain * Math.Sin(angle) * Math.Sqrt(2)));
        var start = (int)Math.Floor(at * Signal.Rate);
        var count = (int)((x.Length - 1) / speed);
        for (var i = start < 0 && !loop ? -start : 0; i < count;)
        {
            var to = loop ? ((start + i) % Length + Length) % Length : start + i;
            var run = Math.Min(count - i, Length - to);
            if (run <= 0) return;
            Add(x, i, (float)speed, Left.AsSpan(to, run), Right.AsSpan(to, run), left, right);
            i += run;
        }
    }

    public Stereo Mix(Stereo other, double gain = 1)
    {
        Left.Mix(other.Left, 0, gain);
        Right.Mix(other.Right, 0, gain);
        return this;
    }

    public Stereo Filter(params ReadOnlySpan<Biquad> chain)
    {
        foreach (var form in chain)
        {
            Run(Left, form);
            Run(Right, form);
        }
        return this;
    }

    public Stereo Shape(Func<double, double> gain)
    {
        Left.Shape(gain);
        Right.Shape(gain);
        return this;
    }

    /// <summary>Gives both together a mean level.</summary>
    public Stereo ToLevel(double level)
    {
        var power = (Left.Sum(static v => (double)v * v) + Right.Sum(static v => (double)v * v)) / (2 * Length);
        Left.Gain(level / Math.Sqrt(power));
        Right.Gain(level / Math.Sqrt(power));
        return this;
    }

    public Stereo In(Room room, double echo, double direct = 1)
    {
        Parallel.Invoke(() => Left = Answer(Left, room.Left, echo, direct), () => Right = Answer(Right, room.Right, echo, direct));
        return this;
    }

    private static void Add(float[] x, int first, float speed, Span<float> left, Span<float> right, float toLeft, float toRight)
    {
        var at = first * (double)speed;
        for (var i = 0; i < left.Length; i++, at += speed)
        {
            var whole = (int)at;
            if (whole + 1 >= x.Length) return;
            var value = x[whole] + (x[whole + 1] - x[whole]) * (float)(at - whole);
            left[i] += value * toLeft;
            right[i] += value * toRight;
        }
    }

    /// <summary>A loop's filter comes in from its last second, as if it had gone round before.</summary>
    private void Run(float[] x, Biquad filter)
    {
        for (var i = loop ? Math.Max(0, x.Length - Signal.Rate) : x.Length; i < x.Length; i++) filter.Run(x[i]);
        for (var i = 0; i < x.Length; i++) x[i] = (float)filter.Run(x[i]);
    }

    private float[] Answer(float[] x, Echo place, double echo, double direct)
    {
        var answer = place.Of(x);
        var mix = new float[x.Length];
        for (var i = 0; i < x.Length; i++) mix[i] = (float)(x[i] * direct + answer[i] * echo);
        for (var i = x.Length; loop && i < answer.Length; i++) mix[i % x.Length] += (float)(answer[i] * echo);
        return mix;
    }
}
