namespace HV;

public enum SaveTrouble
{
    /// <summary>Every copy of a save was damaged.</summary>
    Lost,

    /// <summary>A save could not be written.</summary>
    NotWritten,

    /// <summary>A picture of the user's own, or one of a packet, is damaged.</summary>
    PictureRefused,
}

/// <summary>What the user must hear about his saves; each kind is told once in a run.</summary>
public sealed class SaveTroubles
{
    private readonly HashSet<SaveTrouble> known = [];
    private readonly Queue<SaveTrouble> untold = new();

    public void Add(SaveTrouble trouble)
    {
        if (known.Add(trouble)) untold.Enqueue(trouble);
    }

    public bool TryTake(out SaveTrouble trouble) => untold.TryDequeue(out trouble);
}
