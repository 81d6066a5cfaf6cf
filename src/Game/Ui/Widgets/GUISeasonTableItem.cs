namespace HV;

/// <summary>A row of a short table.</summary>
public sealed class GUISeasonTableItem : Component
{
    public Label Rank = null!;
    public Image Flag = null!;
    public Label Name = null!;
    public Label Point = null!;
}
