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

    /// <summary>About what the twin takes of the graphics card's memory.</summary>
    private protected virtual long TwinBytes => 0;
}
