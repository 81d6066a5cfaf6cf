using ContentBuilder.Pictures.Drawing;

namespace ContentBuilder.Pictures.Sprites;

/// <param name="Border">Widths that don't stretch: left, bottom, right, top.</param>
internal sealed record Sprite(string Name, Canvas Picture, string? Border = null);
