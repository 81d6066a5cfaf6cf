namespace HV;

/// <summary>A player's portrait. It stays empty until the picture has arrived.</summary>
public sealed class PlayerPhoto : Component
{
    private ClubPlayer? shown;

    public void Show(ClubPlayer? player)
    {
        shown = player;
        var image = Get<RawImage>()!;
        image.Enabled = false;
        player?.PlayerIcon.MakeImage((texture, part) =>
        {
            if (!image.Alive() || shown != player) return;
            image.texture = texture;
            image.uvRect = part;
            image.Enabled = true;
        });
    }
}
