/*
 * Holds a colour as floats that are not clamped, so that products and Lerp may leave the range
 * from 0 to 1; Packed clamps them as it makes bytes. TryParse does the reading for Parse, which
 * throws where the other returns false.
 */
using System.Globalization;

namespace Platform;

/// <summary>A colour with parts from 0 to 1.</summary>
public record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public Color Faded(float alpha) => this with { A = A * alpha };

    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>Reads RRGGBB or RRGGBBAA, with or without a leading #.</summary>
    public static bool TryParse(string? text, out Color color)
    {
        color = default;
        // Null becomes an empty span, which the length check below turns down.
        var hex = text.AsSpan().Trim();
        if (hex.StartsWith("#")) hex = hex[1..];
        if (hex.Length is not (6 or 8) || !uint.TryParse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var v)) return false;
        // Six digits get a full alpha, so that both forms are split alike: FF8000 becomes
        // FF8000FF, giving 1, about .502, 0 and 1.
        if (hex.Length == 6) v = v << 8 | 0xFF;
        color = new Color((v >> 24) / 255f, (v >> 16 & 255) / 255f, (v >> 8 & 255) / 255f, (v & 255) / 255f);
        return true;
    }

    public static Color Parse(string text) => TryParse(text, out var c) ? c : throw new FormatException($"\"{text}\" is no colour.");

    /// <summary>Red in the lowest byte, as vertices carry it.</summary>
    public readonly uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static implicit operator Vector4(Color c) => new(c.R, c.G, c.B, c.A);

    /// <summary>
    /// The cast cuts off, so adding .5 rounds to the nearest: a part of .5 gives 127.5, then 128.
    /// </summary>
    private static uint Byte(float part) => (uint)(Math.Clamp(part, 0f, 1f) * 255 + .5f);
}
