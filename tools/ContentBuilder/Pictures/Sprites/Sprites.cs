/*
 * Paints the small pictures that windows look up by name, and hands them out as two lists: All for
 * the windows and InMatch for the running match. Most plates come from Plate.Paint, patterns from
 * Ornament, and arrows and maps are drawn here. Both lists are properties that paint afresh
 * whenever they are read, so a caller should read them once and keep the result.
 */
using System.Numerics;
using ContentBuilder.Geometry;
using ContentBuilder.Pictures.Drawing;

namespace ContentBuilder.Pictures.Sprites;

/// <summary>Pictures that windows take from the atlases by name.</summary>
internal static class Sprites
{
    private const int Lime = 0xD7FA4D, White = 0xFFFFFF;

    /// <summary>How a player feels, best first: colour and turn of the arrow.</summary>
    private static readonly (string State, int Colour, int Turn)[] States =
        [("OPTIMUM", 0x3EFFB9, 0), ("GOOD", 0x65FA4D, 45), ("NORMAL", 0xFFC83D, 90), ("POOR", 0xFF8A3D, 135), ("VERY_POOR", 0xFB3766, 180)];

    /// <summary>Grounds of player cards by the highest displayed rating that they serve, with their edges.</summary>
    private static readonly (int Band, int Top, int Bottom, int Edge)[] Cards =
        [(69, 0x75563F, 0x33241A, 0xC98A5B), (79, 0x62728F, 0x26324C, 0xD5DDEC), (89, 0xB58A2C, 0x4E370A, 0xFFD55E), (99, 0x3F93C9, 0x0F3554, 0xBDEBFF)];

    /// <summary>
    /// The Band text becomes the end of the sprite's name, as in playerRatingBg_75_l, so a changed
    /// text breaks the lookup by name.
    /// </summary>
    private static readonly (string Band, int Top, int Bottom)[] Ratings =
        [("75_l", 0xC98A5B, 0xA5683C), ("75", 0xD5DDEC, 0xA9B6CE), ("85", 0xFFD55E, 0xEDAE1B), ("95", 0xFFFFFF, 0xBDEBFF)];

    /// <summary>
    /// The bottom and right borders must be wider than the plate's cut, or stretching distorts the
    /// slanted corner: a cut of 12 has borders of 16, a cut of 24 has 30.
    /// </summary>
    public static IEnumerable<Sprite> All =>
    [
        new("commonItemBg", Plate.Paint(48, 48, 12, White, White, .06f), "4 16 16 4"),
        new("commonItemBg2", Plate.Paint(48, 42, 10, White, White, .15f), "4 14 14 4"),
        new("commonItemBg3", Plate.Paint(48, 42, 10, White, White, .1f), "4 14 14 4"),
        new("select_flag2", Plate.Paint(64, 64, 12, White, White, .07f, White, 1.5f, .22f), "4 16 16 4"),
        new("btn-play", Plate.Paint(96, 104, 24, 0xE2FF62, 0xCDF03E), "4 30 30 4"),
        new("icon-play", Arrow(48, 0x0A1223, 90)),
        new("cup_line", Plate.Paint(8, 8, 0, White, White)),
        new("chooseYear_2022", Ornament.Paint("globe", 240, 120, 0x0078C2, isChosen: false)),
        .. Patterns("league", "crown"), .. Patterns("cup", "trophy"), .. Patterns("worldCup", "globe"),
        .. States.Select(static s => new Sprite($"playerstate_{s.State}", Arrow(48, s.Colour, s.Turn))),
        .. Ratings.Select(static r => new Sprite($"playerRatingBg_{r.Band}", Plate.Paint(72, 60, 0, r.Top, r.Bottom))),
        .. Cards.Select(static c => new Sprite($"playerCardBg_{c.Band}", Plate.Paint(216, 228, 24, c.Top, c.Bottom, 1, c.Edge, 4), "8 30 30 8")),
        .. new[] { "Africa", "Asia", "Europe", "North_America", "South_America", "World" }.Select(static c => new Sprite(c, Map(c))),
    ];

    /// <summary>Of the running match.</summary>
    public static IEnumerable<Sprite> InMatch =>
        [new("playerTips_green", Plate.Paint(96, 10, 0, 0x3AD834, 0x20B41B)), new("playerTips_red", Plate.Paint(96, 10, 0, 0xEE3A73, 0xCC144F))];

    /// <summary>
    /// Both pictures share one size and border, so a window can swap them on selection. The right
    /// border of 200 keeps the figure unstretched: at 480 by 144 it is centred at x = 400.8 and
    /// fitted into 165.6, so it starts near 318, right of the border's line at 280.
    /// </summary>
    private static IEnumerable<Sprite> Patterns(string kind, string figure) =>
    [
        new($"{kind}_pattern", Ornament.Paint(figure, 480, 144, null, isChosen: false), "8 24 200 8"),
        new($"{kind}_pattern_select", Ornament.Paint(figure, 480, 144, Lime, isChosen: true), "8 24 200 8"),
    ];

    /// <summary>
    /// The arrow is drawn on a grid of 24 units and scaled to the size asked for. It points up at
    /// turn 0 and turns clockwise round (12, 12): 90 points right, as on the play icon, and 180
    /// points down.
    /// </summary>
    private static Canvas Arrow(int size, int colour, int turn)
    {
        var canvas = new Canvas(size, size, size / 24f);
        var arrow = Shape.Polygon(new(12, 3), new(20.5f, 20), new(12, 16), new(3.5f, 20));
        canvas.Fill(arrow.Moved(Matrix3x2.CreateRotation(turn * MathF.PI / 180, new(12, 12))), Colours.Rgb(colour));
        return canvas;
    }

    /// <summary>
    /// The continent's name serves both as the drawing in Maps and as the sprite's name, so the two
    /// must stay equal. The box of 124 by 92 leaves a margin of 2 pixels.
    /// </summary>
    private static Canvas Map(string continent)
    {
        var canvas = new Canvas(128, 96, 1);
        canvas.Fill(SvgDrawing.Load("Maps", continent).Outline.Fit(new(64, 48), new(124, 92)), Vector3.One);
        return canvas;
    }
}
