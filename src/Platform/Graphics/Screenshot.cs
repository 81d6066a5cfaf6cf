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
        Texture2D.Flip(pixels, texture.Width * 4, texture.Height);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        new ImageWriter().WritePng(pixels, texture.Width, texture.Height, ColorComponents.RedGreenBlueAlpha, file);
    }
}
