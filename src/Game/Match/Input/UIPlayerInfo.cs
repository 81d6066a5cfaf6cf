namespace HV;

/// <summary>Names and charge bars at the players.</summary>
public static class UIPlayerInfo
{
    /// <summary>Seconds until a shot is at full strength.</summary>
    public static float ShootChargeMaxTime { get; set; }
    public static float PassChargeMaxTime { get; set; }
}
