/*
 * Puts a player's name and picture on the board, then lets it appear.
 */
namespace HV;

/// <summary>Shows who can't go on.</summary>
public sealed class InjuryBoard : FadingBoard
{
    public Label playername = null!;
    public RawImage playerIcon = null!;

    public void Show(ClubPlayer player)
    {
        playername.text = player.RealName;
        // Until the callback sets the new picture, the last player's would stay here.
        playerIcon.texture = null;
        player.PlayerIcon.MakeImage((texture, part) =>
        {
            if (playerIcon.Alive()) (playerIcon.texture, playerIcon.uvRect) = (texture, part);
        });
        Show();
    }
}
