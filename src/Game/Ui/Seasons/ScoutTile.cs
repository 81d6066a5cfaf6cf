namespace HV;

/// <summary>The way to the scout in a hub. Its card shows one offered player after another.</summary>
public sealed class ScoutTile : Component
{
    private const float CardSeconds = 3;

    public GUIPlayer PlayerCard = null!;

    /// <summary>Seen while the club can't afford a signing.</summary>
    public SceneObject tip = null!, mask = null!;

    /// <summary>Seen while it can.</summary>
    public SceneObject Image = null!;

    private List<ClubPlayer> offer = [];
    private float timer;

    public void Show(GeneralScoutManager scout)
    {
        offer = scout.GetCurrentPlayers().ConvertAll(static entry => entry.Player);
        if (offer.Count > 0) ShowCard(offer[0]);
    }

    public void ShowLocked(bool isLocked)
    {
        tip.SetActive(isLocked);
        mask.SetActive(isLocked);
        Image.SetActive(!isLocked);
        PlayerCard.Owner.SetActive(!isLocked && offer.Count > 0);
    }

    public void UpdateScoutPlayer()
    {
        timer += Clock.Unscaled;
        if (timer <= CardSeconds) return;
        timer = 0;
        if (PlayerCard.Owner.ActiveSelf) ShowCard(offer[Rng.Shared.Range(0, offer.Count)]);
    }

    protected override void Update() => UpdateScoutPlayer();

    private void ShowCard(ClubPlayer player) => PlayerCard.UpdateUI(player, isStarter: false, isMyTeam: false);
}
