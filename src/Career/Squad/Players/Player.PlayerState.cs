namespace HV;

public partial class Player
{
    /// <summary>A player's form. Stored in saves: never renumber.</summary>
    public enum PlayerState { OPTIMUM, GOOD, NORMAL, POOR, VERY_POOR }
}
