namespace HV;

/// <summary>Keeps its place.</summary>
public sealed class FixedJoystick : Joystick;
