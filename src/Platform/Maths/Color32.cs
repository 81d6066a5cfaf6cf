/*
 * Holds a colour as four bytes, opaque unless alpha is given.
 */
namespace Platform;

public record struct Color32(byte R, byte G, byte B, byte A = 255);
