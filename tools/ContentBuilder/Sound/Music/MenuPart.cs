namespace ContentBuilder.Sound.Music;

/// <summary>Eight bars of the menus' tune, in D.</summary>
/// <param name="Chords">bass and notes, two bars each</param>
/// <param name="Drums">0 none, 1 a light pulse, 2 all</param>
/// <param name="Lead">the melody's beats, lengths and keys</param>
/// <param name="Doubled">the melody is played an octave lower too</param>
/// <param name="Sung">the stands hum the melody in its place</param>
internal sealed record MenuPart((int Root, int[] Keys)[] Chords, int Drums, (double At, double Length, int Key)[] Lead, bool Doubled = false, bool Sung = false)
{
    private static readonly (int Root, int[] Keys)
        D = (38, [62, 66, 69, 74]), Bm = (35, [62, 66, 71, 74]), G = (43, [62, 67, 71, 74]), A = (45, [61, 64, 69, 73]), Fm = (42, [61, 66, 69, 73]);

    private static readonly (int Root, int[] Keys)[] Home = [D, Bm, G, A], Away = [G, A, Fm, Bm], Return = [Bm, G, D, A];

    private static readonly (double, double, int)[] Proud =
    [
        (0, 1, 74), (1.5, .5, 76), (2, 1.5, 78), (4, 1, 81), (5.5, .5, 78), (6, 1.5, 76),
        (8, 1, 74), (9.5, .5, 76), (10, 1.5, 78), (12, 1, 76), (13, 1, 74), (14, 1.5, 71),
        (16, 1, 79), (17.5, .5, 78), (18, 1.5, 76), (20, 1, 74), (21, 1, 76), (22, 1.5, 78),
        (24, 1, 76), (25.5, .5, 78), (26, 1.5, 81), (28, 3.5, 76),
    ];

    private static readonly (double, double, int)[] Dreamy =
    [
        (0, 3, 74), (3, 1, 76), (4, 3.5, 78), (8, 3, 76), (11, 1, 74), (12, 3.5, 73),
        (16, 3, 73), (19, 1, 74), (20, 3.5, 78), (24, 3, 78), (27, 1, 76), (28, 3.5, 74),
    ];

    private static readonly (double, double, int)[] Bold =
    [
        (0, 1, 78), (1.5, .5, 78), (2, 1, 76), (3, 1, 74), (4, 1.5, 71), (6, 1.5, 74),
        (8, 1, 74), (9.5, .5, 76), (10, 1.5, 79), (12, 1, 78), (13, 1, 76), (14, 1.5, 74),
        (16, 1, 78), (17.5, .5, 78), (18, 1, 81), (19, 1, 78), (20, 1.5, 76), (22, 1.5, 74),
        (24, 1, 73), (25.5, .5, 74), (26, 1.5, 76), (28, 3.5, 73),
    ];

    public static readonly MenuPart[] All =
    [
        new(Home, 1, []),
        new(Home, 2, Proud),
        new(Home, 1, Proud, Sung: true),
        new(Home, 2, Proud, Doubled: true),
        new(Away, 0, Dreamy),
        new(Away, 1, Dreamy, Doubled: true),
        new(Return, 2, Bold),
        new(Return, 2, Bold, Doubled: true),
    ];
}
