namespace Platform;

/// <summary>Data of which the graphics card keeps a twin. The twin is freed after the last reference to the data is gone.</summary>
public abstract class Twinned
{
    private uint twin;

    ~Twinned()
    {
        if (twin != 0) UnusedAssets.Orphan(twin);
    }

    /// <summary>The graphics side's own handle, 0 for none.</summary>
    public uint Twin
    {
        get => twin;
        set
        {
            if (twin == 0 && value != 0) UnusedAssets.CountMade(TwinBytes);
            twin = value;
        }
    }

    /// <summary>Frees the twin now, for data that is replaced more often than memory is collected. Main thread only.</summary>
    public void Release()
    {
        if (twin != 0) Loop.Gpu.Free(twin);
        twin = 0;
    }

    /// <summary>About what the twin takes of the graphics card's memory.</summary>
    private protected virtual long TwinBytes => 0;
}
