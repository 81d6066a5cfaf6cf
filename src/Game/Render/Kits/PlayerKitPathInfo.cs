namespace HV;

/// <summary>Everything that a kit is painted from.</summary>
public struct PlayerKitPathInfo
{
    public Cloth Sock;
    public Cloth Shorts;
    public Cloth Coat;

    /// <summary>Set for officials only.</summary>
    public Color CoatColor;

    /// <summary>Printed on the back.</summary>
    public string? PlayerName;

    public string? FlagPath;
    public string? ShoulderLogoPath;
    public string? KitFrontBackLogoPath;
    public string? SockLogoPath;
    public Color? SockLogoColor;
    public string? ShortsLogoPath;
    public Color? ShortsLogoColor;
    public string? ChestLogoPath;
    public Color? ChestLogoColor;
    public bool ShowSleeve;
    public string? ShoePath;

    /// <summary>The user's own picture of the kit.</summary>
    public Texture? customJersey;

    public void CopyFrom(PlayerKitPathInfo other) => this = other;

    public override readonly int GetHashCode()
    {
        var hash = new LookHash().Add(Sock.GetHashCode()).Add(Shorts.GetHashCode()).Add(Coat.GetHashCode())
            .AddText(PlayerName).Add(FlagPath).Add(ShoulderLogoPath).Add(KitFrontBackLogoPath)
            .Add(SockLogoPath).Add(ShortsLogoPath).Add(ChestLogoPath)
            .Add(SockLogoColor).Add(ShortsLogoColor).Add(ChestLogoColor);
        return customJersey == null ? hash.Value : hash.Add(customJersey.GetHashCode()).Value;
    }

    public override readonly bool Equals(object? obj) => obj != null && obj.GetHashCode() == GetHashCode();
}
