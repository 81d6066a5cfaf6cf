namespace HV;

/// <summary>A seat on the bench.</summary>
public sealed class GUIFormationBench : GUIFormationItem
{
    /// <summary>It stands in the first of the bench's two columns.</summary>
    public bool IsLeft { get; set; }
}
