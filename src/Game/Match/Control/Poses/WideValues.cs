using System.Runtime.InteropServices;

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

    /// <summary>Cut to hundredths a turn is too short, and would shrink the limb.</summary>
    public ReadOnlySpan<float> TurnsOf(ReadOnlySpan<short> hundredths)
    {
        var wide = Of(hundredths);
        foreach (ref var turn in MemoryMarshal.Cast<float, Quaternion>(values.AsSpan(0, wide.Length)))
            turn = turn.LengthSquared() > 0 ? Quaternion.Normalize(turn) : Quaternion.Identity;
        return wide;
    }
}
