using System.Numerics;

namespace Bench.Pictures;

/// <summary>Textures from functions of the pixel.</summary>
internal static class SampleTextures
{
    public static Texture2D Make(int width, int height, Func<int, int, Vector4> color)
    {
        var pixels = new byte[width * height * 4];
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var c = Vector4.Clamp(color(x, y), Vector4.Zero, Vector4.One) * 255;
                var at = (y * width + x) * 4;
                (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = ((byte)c.X, (byte)c.Y, (byte)c.Z, (byte)c.W);
            }
        });
        return new Texture2D(width, height, pixels) { Repeat = true };
    }

    /// <summary>Red: clouds from large to small; green: blades of grass. Repeats.</summary>
    public static Texture2D Grass() => Make(512, 512, static (x, y) =>
    {
        float clouds = 0, share = .5f;
        for (var (octave, period) = (0, 8); octave < 6; octave++, period *= 2, share *= .55f)
            clouds += share * Noise(x * period / 512f, y * period / 512f, period, octave);
        return new Vector4((clouds - .5f) * 1.5f + .5f, Noise(x / 2f, y / 7f, 73, 9) * .5f + Hash(x, y) * .5f, 0, 1);
    });

    public static Texture2D Kit(Vector4 first, Vector4 second) => Make(64, 64, (x, _) => x / 8 % 2 == 0 ? first : second);

    /// <summary>Eight rows of 32 people, lowest row first.</summary>
    public static Texture2D Crowd()
    {
        Vector4[] shirts = [Rgb(0xD81E2C), Rgb(0xD81E2C), Rgb(0xF4F4F4), Rgb(0x14213D), Rgb(0x50545E), Rgb(0xC9C9C9), Rgb(0x3C4A66), Rgb(0x7A2E2E)];
        Vector4[] skins = [Rgb(0xEBC0A0), Rgb(0xD9A27E), Rgb(0xB07550), Rgb(0x7A4A30)];
        return Make(2048, 1024, (x, y) =>
        {
            int who = x / 64, row = y / 128;
            if (Hash(who, row, 1) < .06f) return default;
            float u = (x % 64 - 32 - (Hash(who, row, 2) - .5f) * 10) / 26f, v = y % 128 / 26f - Hash(who, row, 3) * .45f;
            var shirt = shirts[(int)(Hash(who, row, 5) * 7.99f)];
            var skin = skins[(int)(Hash(who, row, 7) * 3.99f)];
            float headX = u / .43f, headY = (v - 3.12f) / .56f;
            if (headX * headX + headY * headY < 1)
                return Shade(headY > .25f ? Rgb(0x2A1D15) * (.7f + Hash(who, row, 9) * 1.6f) : skin, .95f - .15f * MathF.Abs(headX));
            var armsUp = Hash(who, row, 10) < .28f && v is > 1.8f and < 3.9f && MathF.Abs(MathF.Abs(u) - .85f - .1f * (v - 2.3f)) < .15f;
            if (armsUp) return Shade(v > 3.3f ? skin : shirt, .9f);
            var inside = MathF.Abs(u) < .95f - .25f * MathF.Max(0, v - 2) && v < 2.55f;
            return inside ? Shade(shirt, .72f + .28f * MathF.Min(1, v / 2.2f) - .25f * MathF.Abs(u)) : default;
        });
    }

    public static Texture2D Boards()
    {
        Vector4[] grounds = [Rgb(0xCD182C), Rgb(0x0E2878), Rgb(0xF0F0F4), Rgb(0x0A785A)];
        return Make(1024, 64, (x, y) =>
        {
            var i = x / 256;
            var bar = y is > 18 and < 46 && x % 256 is > 40 and < 216 && x % 32 < 22;
            return bar ? i == 2 ? Rgb(0x141E3C) : Vector4.One : grounds[i];
        });
    }

    public static float Hash(int x, int y, int seed = 0)
    {
        var h = (uint)(x * 374761393 + y * 668265263 + seed * 1442695041);
        h = (h ^ (h >> 13)) * 1274126177;
        h ^= h >> 16;
        return (h & 0xffffff) / 16777215f;
    }

    public static Vector4 Rgb(int c) => new((c >> 16 & 255) / 255f, (c >> 8 & 255) / 255f, (c & 255) / 255f, 1);

    private static Vector4 Shade(Vector4 c, float by) => new(c.X * by, c.Y * by, c.Z * by, 1);

    private static float Noise(float x, float y, int period, int seed)
    {
        int left = (int)MathF.Floor(x), low = (int)MathF.Floor(y);
        float fx = x - left, fy = y - low;
        fx = fx * fx * (3 - 2 * fx);
        fy = fy * fy * (3 - 2 * fy);
        return float.Lerp(
            float.Lerp(At(left, low), At(left + 1, low), fx),
            float.Lerp(At(left, low + 1), At(left + 1, low + 1), fx), fy);

        float At(int a, int b) => Hash(a % period, b % period, seed);
    }
}
