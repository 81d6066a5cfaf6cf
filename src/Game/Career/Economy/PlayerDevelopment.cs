namespace HV;

/// <summary>How players grow and age.</summary>
public sealed class PlayerDevelopment
{
    public static void LoadConfig() { }

    public static int GetTempGrowthId(int playerId) => 0;
}
