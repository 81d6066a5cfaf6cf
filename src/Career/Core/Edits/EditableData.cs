namespace HV;

/// <summary>An attribute of a definition that the user or an imported packet may replace.</summary>
public abstract class EditableData(ArchivesType kind, int id)
{
    public ArchivesType ArchivesType { get; } = kind;
    public int id { get; } = id;

    /// <summary>Takes the user's edit back.</summary>
    public virtual void Reset() { }
}
