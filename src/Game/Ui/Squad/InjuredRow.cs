/*
 * Shows one injured player and wires the video button to his healing. When the video succeeds, the
 * player is healed, the caller hears of it through OnRecover, and the row swaps time and button
 * for the restore mark.
 */
namespace HV;

/// <summary>An injured player with the time that he is out for, and the offer to heal him.</summary>
public sealed class InjuredRow : Component
{
    private const float GlowSeconds = .9f, PopSeconds = .45f;

    public RawImage playerIcon = null!;
    public Label playerName = null!;
    public StringID time = null!;
    public RewardWithVideo BtnVideo = null!;

    /// <summary>Lights the row up when he is healed.</summary>
    public Graphic vfx = null!;

    /// <summary>Takes the button's place then.</summary>
    public SceneObject restore = null!;

    public void Fill(ClubPlayer player, IMatchManager matchManager, Action<ClubPlayer> OnRecover)
    {
        player.PlayerIcon.MakeImage((texture, part) =>
        {
            // The picture may arrive after the row is gone, so the icon is checked first.
            if (playerIcon.Alive()) (playerIcon.texture, playerIcon.uvRect) = (texture, part);
        });
        playerName.text = player.name.Value;
        time.SetString(matchManager.RegionalLeague != null ? "days_later" : "round_later", player.TimeToRecover(matchManager));
        ShowHealed(false);
        BtnVideo.VideoLogName = $"recover_injury{matchManager.GetLogTag()}";
        BtnVideo.RationBy(matchManager.RegionalLeague, CareerReward.Healing);
        // A refilled row still holds the former handler, which would heal the former player as
        // well.
        BtnVideo.OnVideoSucceed.Clear();
        BtnVideo.OnVideoSucceed.Add(() =>
        {
            player.RecoverInjury();
            player.ResetTempInjury();
            OnRecover(player);
            PlayHealing();
        });
    }

    private void ShowHealed(bool healed)
    {
        vfx.Owner.SetActive(healed);
        restore.SetActive(healed);
        time.Owner.SetActive(!healed);
        BtnVideo.Owner.SetActive(!healed);
    }

    private void PlayHealing()
    {
        ShowHealed(true);
        // An earlier glow has left the alpha at .2, so it starts from full again.
        vfx.color = vfx.color with { A = 1 };
        vfx.FadeTo(.2f, GlowSeconds);
        // From zero, so that the mark pops up instead of just standing there.
        restore.Transform.LocalScale = Vector3.Zero;
        restore.Transform.ScaleTo(1, PopSeconds).Ease(Ease.OutBack);
    }
}
