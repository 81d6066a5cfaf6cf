/*
 * Fills the card, the crest and the texts from the ClubPlayer it is opened with, then Play plays
 * them in as one tween sequence. The card starts with no width and the lines start transparent, so
 * nothing is given away before its turn. Opened with anything but a ClubPlayer, it fills and plays
 * nothing.
 */
namespace HV;

/// <summary>Presents a new player: his club's crest turns round into his card, to applause and confetti.</summary>
public sealed class Win_GainPlayerTip : MasterLeagueWindow
{
    private const float RiseSeconds = .55f, TurnSeconds = .18f, LineSeconds = .35f;

    public GUIPlayer GUIPlayer = null!;
    public GUITeamIcon crest = null!;
    public Label clubName = null!, number = null!;
    public GUIPlayerAttr6D abilities = null!;
    public Celebration celebration = null!;

    /// <summary>What appears once he is seen, one after another.</summary>
    public List<CanvasGroup> lines = [];

    public override void OnOpen(object? parameter)
    {
        if (parameter is not ClubPlayer player) return;
        GUIPlayer.UpdateUI(player, isStarter: false, isMyTeam: false);
        abilities.UpdatePlayerInfo(player);
        clubName.text = player.Team!.RealName;
        ClubPlayerDataConfigs.GetConfigByClubPlayer(player, out number.text);
        crest.Fill(player.Team, isHome: true, opp: -1);
        Play();
    }

    private void Play()
    {
        var (back, front) = (crest.Transform, GUIPlayer.Transform);
        // Read before the width is set to zero, because the last turn grows the card back to this
        // size.
        var size = front.LocalScale;
        back.LocalScale = Vector3.Zero;
        front.LocalScale = size with { X = 0 };
        // The steps follow one another: the crest rises for .55 s and narrows for .18 s, so Cheer
        // comes at about .73 s, just as the card begins to widen for .36 s.
        var sequence = Tween.Sequence().Bind(this)
            .Append(back.ScaleTo(1, RiseSeconds).Ease(Ease.OutBack))
            .Append(back.ScaleTo(new Vector3(0, 1, 1), TurnSeconds).Ease(Ease.InQuad).OnDone(Cheer))
            .Append(front.ScaleTo(size, 2 * TurnSeconds).Ease(Ease.OutBack));
        foreach (var line in lines)
        {
            line.alpha = 0;
            sequence.Append(line.FadeTo(1, LineSeconds));
        }
    }

    private void Cheer()
    {
        celebration.Begin();
        SoundEffect.Instance.Play(SoundID.sfx_game_applause);
    }
}
