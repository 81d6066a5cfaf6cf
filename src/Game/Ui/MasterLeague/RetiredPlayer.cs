namespace HV;

/// <summary>A player who ends his career, with his years at the club.</summary>
public sealed class RetiredPlayer : Component
{
    public GUIPlayerDetailInfo PlayerDetailCard = null!;
    public Label years = null!;

    public void Fill(ClubPlayer player, int seasonYear)
    {
        PlayerDetailCard.UpdateUI(player, isStarter: false, isMyTeam: false);
        years.text = $"{(player.StartingSeason != 0 ? player.StartingSeason : seasonYear - 1)}-{seasonYear}";
    }
}
