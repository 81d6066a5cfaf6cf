using StbImageWriteSharp;

namespace Platform;

/// <summary>Pictures as PNG files.</summary>
public static class Screenshot
{
    /// <summary>Saves the last finished frame.</summary>
    public static void Save(string path) => Save(FramePicture.Screen, path);

    public static void Save(Texture texture, string path, bool keepAlpha = false)
    {
        var pixels = texture is Texture2D { Channels: 4 } t ? [.. t.Pixels] : Loop.Gpu.Read(texture);
        if (!keepAlpha)
            for (var i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(path, Png(pixels, texture.Width, texture.Height));
    }

    /// <summary>A PNG file with the picture as it is.</summary>
    public static byte[] Png(Texture2D picture) => Png([.. picture.Pixels], picture.Width, picture.Height);

    private static byte[] Png(byte[] pixels, int width, int height)
    {
        Texture2D.Flip(pixels, width * 4, height);
        using var file = new MemoryStream();
        new ImageWriter().WritePng(pixels, width, height, ColorComponents.RedGreenBlueAlpha, file);
        return file.ToArray();
    }
}
