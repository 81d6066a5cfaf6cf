namespace Football;

/// <summary>The values of one control at some of a track's times: a smooth line, level before the first and after the last.</summary>
internal sealed record Row(int Control, int[] Keys, float[] Values)
{
    public float At(float[] times, float time)
    {
        var last = Keys.Length - 1;
        if (time <= times[Keys[0]]) return Values[0];
        if (time >= times[Keys[last]]) return Values[last];
        var i = 0;
        while (time >= times[Keys[i + 1]]) i++;
        var length = times[Keys[i + 1]] - times[Keys[i]];
        var t = (time - times[Keys[i]]) / length;
        var (a, b) = (Values[i], Values[i + 1]);
        return a + t * t * (3 - 2 * t) * (b - a) + t * (1 - t) * length * ((1 - t) * Slope(times, i) - t * Slope(times, i + 1));
    }

    /// <summary>At a turning point the line is level, so that it never shoots past a key.</summary>
    private float Slope(float[] times, int i)
    {
        if (i == 0 || i == Keys.Length - 1) return 0;
        var before = (Values[i] - Values[i - 1]) / (times[Keys[i]] - times[Keys[i - 1]]);
        var after = (Values[i + 1] - Values[i]) / (times[Keys[i + 1]] - times[Keys[i]]);
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }
}
