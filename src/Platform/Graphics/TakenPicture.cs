namespace Platform;

/// <summary>A picture from outside, shrunk to the room that it gets.</summary>
/// <param name="File">As it came when it was small enough, else a PNG file.</param>
public sealed record TakenPicture(byte[] File, Texture2D Texture)
{
    /// <summary>Any thread may call; a large photo takes a second. Null for a file that can't be used.</summary>
    public static TakenPicture? Of(byte[] file, PictureRoom room)
    {
        if (Texture2D.Decode(file) is not { } whole) return null;
        var (width, height) = room.Fit(whole.Width, whole.Height);
        if ((width, height) == (whole.Width, whole.Height)) return new TakenPicture(file, whole);
        var small = whole.Shrunk(width, height);
        return new TakenPicture(Screenshot.Png(small), small);
    }
}
