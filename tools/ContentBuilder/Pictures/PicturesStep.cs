using ContentBuilder.Pictures.Badges;
using ContentBuilder.Pictures.Drawing;
using ContentBuilder.World;

namespace ContentBuilder.Pictures;

/// <summary>Flags and badges, as the windows and the shirts show them.</summary>
public sealed class PicturesStep : IStep
{
    private const string Atlases = "Assets/GameData/SpriteAtlas";

    public string Name => "Pictures";
    public IReadOnlyList<string> Reads => ["tools/ContentBuilder/Geometry", "tools/ContentBuilder/World"];

    public void Run(string target, string content)
    {
        var atlases = Path.Combine(target, Atlases);
        Parallel.ForEach(FlagPaint.Names, flag => SaveMark(atlases, flag, FlagPaint.Paint(flag)));
        SaveMark(atlases, "guests", CrestPaint.Paint(Crest.Guests));
        SaveMark(atlases, "00frame", FlagPaint.Empty());
        foreach (var (name, picture) in MarkPaint.All()) picture.Finish().Save(Path.Combine(atlases, "AdLogo", $"{name}.png"));
        Parallel.ForEach(LeagueNation.All.SelectMany(static n => n.Clubs), club => SaveMark(atlases, $"badge_{club.Id}", CrestPaint.Paint(Crest.Of(club))));
    }

    /// <summary>Large for lists, half as large for shirts.</summary>
    private static void SaveMark(string atlases, string name, Canvas picture)
    {
        picture.Finish().Save(Path.Combine(atlases, "NationIcons", $"{name}.png"));
        picture.Finish(2).Save(Path.Combine(atlases, "AdLogo", $"{name}.png"));
    }
}
