namespace HV;

/// <summary>Dresses players.</summary>
public static partial class TeamAvatarHelper
{
    public static void Initialize() { }
}
