namespace Common;

/// <summary>Does nothing; scenes may carry it.</summary>
public sealed class CheckCameraRT : Component;
