namespace HV;

/// <summary>Makes portraits of players.</summary>
public static class ProfilePicGenerater
{
    /// <summary>The callback gets the texture and the part of it that the portrait fills.</summary>
    public static void GetProfilePic(ClubPlayer clubPlayer, Action<Texture?, RectF> onGet) => onGet(null, new RectF(0, 0, 1, 1));
}
