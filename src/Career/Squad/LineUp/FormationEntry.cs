using PlayerRole = HVLevel.PlayerRole;

namespace Common;

/// <summary>A player's place on the pitch.</summary>
public sealed class FormationEntry
{
    public const PlayerRole NoRole = (PlayerRole)(-1);

    public PlayerRole Role { get; set; }

    /// <summary>x from -1 at the own goal to 1 at the other, y from 1 on the left to -1 on the right.</summary>
    public Vector2 Position { get; set; }
}
