namespace HV;

/// <summary>A seat on the bench.</summary>
public sealed class GUIFormationBench : GUIFormationItem;
