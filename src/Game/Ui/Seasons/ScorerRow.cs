namespace HV;

/// <summary>A player's place, face, name and count in a ranking.</summary>
public sealed class ScorerRow : Component
{
    public Label rank = null!, name = null!, value = null!;
    public PlayerPhoto playericon = null!;

    public void Show(RankedPlayer entry)
    {
        rank.text = entry.Place.ToString();
        playericon.Show(entry.Player);
        name.text = entry.Player.RealName;
        value.text = entry.Count.ToString();
    }
}
