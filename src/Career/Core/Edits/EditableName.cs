/*
 * Resolves the name to show: Value asks the packet manager first and falls back to OrgValue, while
 * changes and Reset go to the user's archive.
 */
namespace HV;

public sealed class EditableName(ArchivesType kind, int id, string orgValue, string strKey) : EditableData(kind, id)
{
    /// <summary>The name without edits.</summary>
    public string OrgValue { get; set; } = orgValue;
    public string StrKey { get; set; } = strKey;

    public string Value
    {
        get => ExternalDataPacketManager.LoadName(ArchivesType, id) ?? OrgValue;
        set
        {
            if (value != OrgValue) ExternalDataArchives.SaveName(ArchivesType, id, value);
        }
    }

    /// <summary>
    /// Compares the texts, so a stored name equal to OrgValue doesn't count as custom.
    /// </summary>
    public bool isCustomName => Value != OrgValue;

    public override void Reset() => ExternalDataArchives.RemoveName(ArchivesType, id);
}
