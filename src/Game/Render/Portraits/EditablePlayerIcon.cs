namespace HV;

/// <summary>A player's portrait, one for his club and one for his country.</summary>
public sealed class EditablePlayerIcon(int playerId) : EditableData(ArchivesType.Player, playerId)
{
    private ClubPlayer? clubPlayer;

    public ArchivesDetailType DetailType { get; private set; }

    public bool IsCustom => ExternalDataPacketManager.Contains(ArchivesType, id, DetailType);

    public void SetClubPlayer(ClubPlayer player)
    {
        clubPlayer = player;
        DetailType = player.TeamId < TeamDataManager.FirstClub ? ArchivesDetailType.NationalPlayerIcon : ArchivesDetailType.ClubPlayerIcon;
    }

    /// <summary>Hands over the portrait and the part of the texture that it fills, at once or when it has been made.</summary>
    public bool MakeImage(Action<Texture?, RectF> callback)
    {
        if (EditedTextures.Portraits.Get(ArchivesType, id, DetailType)?.Texture is not { } texture)
        {
            if (clubPlayer != null) ProfilePicGenerater.Instance.GetProfilePic(clubPlayer, callback);
            return clubPlayer != null;
        }
        callback(texture, SquareOf(texture.Width, texture.Height));
        return true;
    }

    public void Save(byte[] imageBytes, Texture2D texture) => EditedTextures.Portraits.Save(ArchivesType, id, DetailType, imageBytes, texture);
    public override void Reset() => EditedTextures.Portraits.Reset(ArchivesType, id, DetailType);
    public static void ClearCache() => EditedTextures.Portraits.Clear();

    /// <summary>Portraits are shown in squares. What is too wide loses both sides, what is too high its foot, as the head is on top.</summary>
    internal static RectF SquareOf(float width, float height)
    {
        var (x, y) = (MathF.Min(1, height / width), MathF.Min(1, width / height));
        return new RectF((1 - x) / 2, 1 - y, x, y);
    }
}
