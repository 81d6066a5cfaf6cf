namespace HV;

/// <summary>A player's portrait, one for his club and one for his country.</summary>
public sealed class EditablePlayerIcon(int playerId) : EditableData(ArchivesType.Player, playerId)
{
    private static readonly EditedTextures Cache = new();
    private static readonly RectF Whole = new(0, 0, 1, 1);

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
        var texture = Cache.Cached(ArchivesType, id, DetailType);
        if (texture == null)
        {
            if (ExternalDataPacketManager.LoadDetailInfo(ArchivesType, id, DetailType) is not { } bytes)
            {
                if (clubPlayer != null) ProfilePicGenerater.Instance.GetProfilePic(clubPlayer, callback);
                return clubPlayer != null;
            }
            texture = Texture2D.Decode(bytes);
            if (texture == null) return false;
            Cache.Keep(ArchivesType, id, DetailType, texture);
        }
        callback(texture, Whole);
        return true;
    }

    public void Save(byte[] imageBytes, Texture2D texture) => Cache.Save(ArchivesType, id, DetailType, imageBytes, texture);
    public override void Reset() => Cache.Reset(ArchivesType, id, DetailType);
    public static void ClearCache() => Cache.Clear();
}
