namespace HV;

/// <summary>The axes that a stick on the screen tells.</summary>
public enum AxisOptions { Both, Horizontal, Vertical }
