namespace Football;

/// <summary>One control's keys: a smooth line through them, level before the first and after the last.</summary>
internal sealed record Row(int Control, float[] Times, float[] Values)
{
    public float At(float time)
    {
        var last = Times.Length - 1;
        if (time <= Times[0]) return Values[0];
        if (time >= Times[last]) return Values[last];
        var i = 0;
        while (time >= Times[i + 1]) i++;
        var length = Times[i + 1] - Times[i];
        var t = (time - Times[i]) / length;
        var (a, b) = (Values[i], Values[i + 1]);
        return a + t * t * (3 - 2 * t) * (b - a) + t * (1 - t) * length * ((1 - t) * Slope(i) - t * Slope(i + 1));
    }

    /// <summary>At a turning point the line is level, so that it never shoots past a key.</summary>
    private float Slope(int i)
    {
        if (i == 0 || i == Times.Length - 1) return 0;
        var before = (Values[i] - Values[i - 1]) / (Times[i] - Times[i - 1]);
        var after = (Values[i + 1] - Values[i]) / (Times[i + 1] - Times[i]);
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }
}
