/*
 * Looks numbers up by their enum position in a list that is first filled up with defaults, so a
 * save with fewer entries can still be read.
 */
using Google.Protobuf.Collections;
using Srv;

namespace HV;

/// <summary>A fixed list of numbers in the synced part of the main save.</summary>
public sealed class SyncIntData : SyncDataBase
{
    private static readonly int[] nDataDefaults = [0];

    public static int GetInt(IntUsage usage) => Filled()[(int)usage];

    public static void SetInt(IntUsage usage, int value)
    {
        var data = Filled();
        // Compared before the store; afterwards both would be equal and the change would go
        // unmarked.
        MarkDirty(same: data[(int)usage] == value);
        data[(int)usage] = value;
    }

    private static RepeatedField<int> Filled()
    {
        while (Data.IntData.Count < nDataDefaults.Length)
        {
            Data.IntData.Add(nDataDefaults[Data.IntData.Count]);
            MarkDirty();
        }
        return Data.IntData;
    }
}
