using Schema.Rules;

namespace Support.Kits;

/// <summary>A kit as one sees it from the stands.</summary>
internal sealed class WornKit
{
    /// <summary>Colours that look less different than this are taken for one.</summary>
    public const float OneColour = 15;

    /// <summary>A pattern that covers less of the shirt is a trim, which nobody sees from there.</summary>
    private const float LeastPattern = .15f;

    private const int Halves = 4, Quarters = 11, HoopedSocks = 3;

    public WornKit(int id)
    {
        var rows = TeamAvatartConfigChache.GetTeamAvatarConfig(id);
        var (shirt, shorts, socks) = (Piece(rows[1], 1), Piece(rows[1], 2), Piece(rows[1], 3));
        var pattern = Design(rows[1][1], "jersey_up_white");
        var share = KitView.ShareOf(pattern);
        (Id, First, Shorts, Socks, Keeper) = (id, shirt.First, shorts.First, socks.First, Piece(rows[0], 1).First);
        Shirt = Color.Lerp(shirt.First, shirt.Second, share);
        Sides = pattern is Halves or Quarters ? [shirt.First, shirt.Second] : [shirt.First];
        List<Color> colours = [shirt.First, Shorts, Socks];
        if (share >= LeastPattern) colours.Add(shirt.Second);
        if (Design(rows[1][3], "sock_white") == HoopedSocks) colours.Add(socks.Second);
        Colours = colours;
    }

    public int Id { get; }

    /// <summary>The shirt's main colour, and all of them mixed by the pattern.</summary>
    public Color First { get; }
    public Color Shirt { get; }

    public Color Shorts { get; }
    public Color Socks { get; }
    public Color Keeper { get; }

    /// <summary>What the shirt may show of itself from one side.</summary>
    public Color[] Sides { get; }

    /// <summary>All that is seen of shirt, shorts and socks.</summary>
    public IReadOnlyList<Color> Colours { get; }

    public static float Contrast(Color a, Color b) => SeenColour.Contrast(new(a.R, a.G, a.B), new(b.R, b.G, b.B));

    private static int Design(string piece, string name) => int.Parse(piece.Split('|')[0][name.Length..]);

    private static (Color First, Color Second) Piece(List<string> row, int cell)
    {
        var parts = row[cell].Split('|');
        return (TeamAvatarHelper.StringToColor(parts[1]), TeamAvatarHelper.StringToColor(parts[2]));
    }
}
