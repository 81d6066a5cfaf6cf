namespace HV;

/// <summary>The numbers of a stored frame, which holds them as hundredths.</summary>
internal sealed class WideValues
{
    private float[] values = [];

    /// <summary>Valid until the next call.</summary>
    public ReadOnlySpan<float> Of(ReadOnlySpan<short> hundredths)
    {
        if (values.Length < hundredths.Length) values = new float[hundredths.Length];
        for (var i = 0; i < hundredths.Length; i++) values[i] = hundredths[i] / 100f;
        return values.AsSpan(0, hundredths.Length);
    }
}
