namespace HV;

/// <summary>The owner of a line-up's slots.</summary>
public interface IGUIFormationItemGroup
{
    /// <summary>The roles of the pitch in their order, then the bench as it is shown.</summary>
    IReadOnlyList<GUIFormationItem> AllItems { get; }
}
