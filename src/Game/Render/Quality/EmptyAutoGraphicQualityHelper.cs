namespace Common;

/// <summary>Before anybody knows the device, its memory counts as short.</summary>
public sealed class EmptyAutoGraphicQualityHelper : AutoGraphicQualityHelper
{
    public bool IsLowMemoryDevice() => true;
}
