namespace HV;

/// <summary>What the atlases of portraits and of trophies have in common.</summary>
internal static class PictureSheet
{
    public const int Width = 1024, Height = 512;

    public static RenderTexture Empty()
    {
        var texture = new RenderTexture(Width, Height, depthBits: 0);
        Draw.Begin(texture);
        Draw.Clear(Color.Clear);
        Draw.End();
        return texture;
    }

    /// <summary>For a camera to draw into; return it afterwards.</summary>
    public static RenderTexture Temporary() => RenderTexture.Temp(Width, Height, depthBits: 24, samples: 4);

    /// <summary>A cell, measured from 0 to 1 from the lower left, in pixels from the upper left.</summary>
    public static RectF Pixels(RectF cell) => new(Width * cell.X, Height * (1 - cell.Max.Y), Width * cell.Width, Height * cell.Height);

    /// <summary>A subject or a receiver that fails takes no other picture of its batch with it.</summary>
    public static bool Try(string subject, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception e)
        {
            Log.Error($"The picture of {subject} failed", e);
            return false;
        }
    }
}
