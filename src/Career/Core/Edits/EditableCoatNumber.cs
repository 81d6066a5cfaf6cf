namespace HV;

/// <summary>A player's shirt number in one team.</summary>
public sealed class EditableCoatNumber(int team, int playerId, string orgValue) : EditableData(ArchivesType.Player, 0)
{
    public string OrgValue { get; set; } = orgValue;

    /// <summary>Only one or two digits count; anything else that is stored is passed over.</summary>
    public string Value
    {
        get => ExternalDataArchives.LoadCoatNumber(team, playerId) is { Length: 1 or 2 } number && number.All(char.IsAsciiDigit) ? number : OrgValue;
        set
        {
            if (value != OrgValue) ExternalDataArchives.SaveCoatNumber(team, playerId, value);
        }
    }

    public bool isCustomName => Value != OrgValue;

    public override void Reset() => ExternalDataArchives.RemoveCoatNumber(team, playerId);
}
