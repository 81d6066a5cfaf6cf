namespace Common;

/// <summary>What the graphics quality asks the game.</summary>
public interface AutoGraphicQualityHelper
{
    bool IsLowMemoryDevice();
}
