namespace HV;

/// <summary>Asks the app root.</summary>
public sealed class ActionAutoGraphicQualityHelper : AutoGraphicQualityHelper
{
    public bool IsLowMemoryDevice() => Halvorine.IsLowMemoryDevice();
}
