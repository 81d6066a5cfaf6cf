/*
 * Lists the invented sponsors whose figure, name and three colours SponsorPaint turns into a board
 * and a shirt mark.
 */
namespace ContentBuilder.Pictures.Sponsors;

/// <summary>An invented firm that pays for boards and shirts.</summary>
internal sealed record Sponsor(string Name, string Figure, int Ground, int Ink, int Accent)
{
    /// <summary>
    /// The place in this list numbers the pictures: VELMORA at index 0 gives board_1 and sponsor_1,
    /// so a firm inserted in the middle renumbers those after it. Figure must name a drawing in
    /// Figures. Ground fills the board, Ink the name, and Accent both the stripes and the figure;
    /// the shirt mark uses none of the three.
    /// </summary>
    public static IReadOnlyList<Sponsor> All { get; } =
    [
        new("VELMORA", "oak", 0xC8102E, 0xFFFFFF, 0xFFD24A),
        new("Ostrander & Pell", "feather", 0x0B1E5B, 0xFFFFFF, 0x59C3FF),
        new("KORVANE AIR", "wings", 0xF4F5F8, 0x0A2A66, 0xE4002B),
        new("tindrel", "kite", 0x0A7A5A, 0xFFFFFF, 0xB8F34A),
        new("BRISK ISLE TEA", "linden_leaf", 0xFFC72C, 0x3A1A00, 0xB3261E),
        new("Quillfern", "feathers", 0x5B2A86, 0xFFFFFF, 0xFF8AD8),
        new("HALVORINE", "ball", 0x05070D, 0xF6F8FF, 0xD7FA4D),
        new("Dravik Tools", "hammer", 0xE85D04, 0xFFFFFF, 0x1A1A1A),
        new("MARNOCH MILLS", "windmill", 0xF3E7CC, 0x5A2E12, 0xC78A2C),
        new("Tarrowbee Honey", "bee", 0x1B1509, 0xFFC93C, 0xFFF0BF),
        new("SOLQUIST", "sun", 0x0D8FB8, 0xFFFFFF, 0xFFE14D),
        new("Orrivale Bank", "three_keys", 0x12352B, 0xE7D9A8, 0xC9A14A),
        new("zundara", "tropical_fish", 0xFF4F6D, 0xFFFFFF, 0x2B0B3F),
        new("WEXPARD TYRES", "cartwheel", 0xFFFFFF, 0x111318, 0xF0B400),
        new("Fennick & Lund", "lantern", 0x7A1F2B, 0xFFF3E2, 0xF2B9A0),
        new("PELLAWAY", "sailboat", 0x1F4BD8, 0xFFFFFF, 0x9FE3FF),
    ];
}
