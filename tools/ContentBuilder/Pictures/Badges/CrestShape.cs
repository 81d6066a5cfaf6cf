using ContentBuilder.Pictures.Drawing;

namespace ContentBuilder.Pictures.Badges;

/// <summary>The outline of a badge on a grid of 100.</summary>
/// <param name="Middle">Height at which a figure looks centred.</param>
/// <param name="Room">Side of the box that a single figure may fill.</param>
/// <param name="Top">Where letters may begin without touching the rim.</param>
internal sealed record CrestShape(Shape Outline, float Middle, float Room, float Top)
{
    public static readonly CrestShape
        Heater = new(Shape.Path("M50 4C40 11 24 14 10 13V52C10 76 30 89 50 97C70 89 90 76 90 52V13C76 14 60 11 50 4Z"), 49, 58, 17),
        Circle = new(Shape.Circle(new(50, 50), 46), 50, 58, 20),
        Square = new(Shape.Path("M12 6H88V56C88 78 68 88 50 97C32 88 12 78 12 56Z"), 46, 58, 12),
        Hexagon = new(Shape.Path("M50 3L89 17V66L50 97L11 66V17Z"), 48, 54, 20),
        Swiss = new(Shape.Path("M11 11C25 11 37 9 50 3C63 9 75 11 89 11C94 31 94 50 87 66C80 82 64 90 50 97C36 90 20 82 13 66C6 50 6 31 11 11Z"), 49, 60, 16),
        Round = new(Shape.Path("M12 5H88V58C88 83 71 96 50 96C29 96 12 83 12 58Z"), 49, 60, 11),
        French = new(Shape.Path("M12 5H88V76C88 87 80 89 69 89.500C60 90 54 92 50 97C46 92 40 90 31 89.500C20 89 12 87 12 76Z"), 47, 60, 11),
        Oval = new(Shape.Path("M50 3C73 3 88 22 88 50C88 78 73 97 50 97C27 97 12 78 12 50C12 22 27 3 50 3Z"), 50, 54, 17),
        Eared = new(
            Shape.Path("M13 15C20 15 24 11 24 4C33 9 42 9 50 4C58 9 67 9 76 4C76 11 80 15 87 15"
                + "C82 25 83 33 88 45C91 68 74 87 50 97C26 87 9 68 12 45C17 33 18 25 13 15Z"),
            50, 56, 18),
        Pennant = new(Shape.Path("M7 13Q50 1 93 13C92 50 76 81 50 97C24 81 8 50 7 13Z"), 43, 54, 14),
        Cut = new(Shape.Path("M20 5H80L91 16V54C91 75 71 87 50 97C29 87 9 75 9 54V16Z"), 47, 58, 11),
        Diamond = new(Shape.Path("M50 2Q53 2 55 4L96 46Q99 50 96 54L55 96Q50 100 45 96L4 54Q1 50 4 46L45 4Q47 2 50 2Z"), 50, 46, 30);
}
