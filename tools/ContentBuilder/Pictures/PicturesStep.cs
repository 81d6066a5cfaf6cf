/*
 * Writes flags, badges, logos, atlases and trophies below the target folder. Run works through one
 * group after another, since a Parallel.ForEach returns only when its last item is saved. Flags,
 * badges and the two single marks go through SaveMark, which writes each at two sizes, while
 * makers, sponsors and window sprites go to Atlas as whole lists.
 */
using ContentBuilder.Pictures.Badges;
using ContentBuilder.Pictures.Drawing;
using ContentBuilder.Pictures.Logos;
using ContentBuilder.Pictures.Sponsors;
using ContentBuilder.Pictures.Trophies;
using ContentBuilder.World;

namespace ContentBuilder.Pictures;

/// <summary>Flags, badges, logos and other pictures of the windows and the shirts; trophies.</summary>
public sealed class PicturesStep : IStep
{
    private const string Atlases = "Assets/GameData/SpriteAtlas";

    public string Name => "Pictures";
    /// <summary>
    /// Paths outside Pictures whose code the pictures use: Ball gives some trophies their seams,
    /// and Stadium/Shapes.cs holds the meshes that Body fills.
    /// </summary>
    public IReadOnlyList<string> Reads =>
        ["tools/ContentBuilder/Geometry", "tools/ContentBuilder/World", "tools/ContentBuilder/Ball", "tools/ContentBuilder/Stadium/Shapes.cs"];

    public void Run(string target, string content)
    {
        var atlases = Path.Combine(target, Atlases);
        Parallel.ForEach(FlagPaint.Names, flag => SaveMark(atlases, flag, FlagPaint.Paint(flag)));
        SaveMark(atlases, "guests", CrestPaint.Paint(Crest.Guests));
        SaveMark(atlases, "00frame", FlagPaint.Empty());
        Atlas.Save(Path.Combine(atlases, "AdLogo"), [.. MarkPaint.All, .. SponsorPaint.All]);
        Parallel.ForEach(Logo.All, logo => LogoPaint.Paint(logo).Finish().Save(Path.Combine(atlases, "2DTexture", $"logo_{logo.Name}.png")));
        Atlas.Save(Path.Combine(atlases, "2DTexture"), Sprites.Sprites.All);
        Atlas.Save(Path.Combine(atlases, "2DIngame"), Sprites.Sprites.InMatch);
        Parallel.ForEach(Trophy.All, trophy => TrophyFiles.Save(target, trophy));
        // The club's id names its files, so ids must differ: two equal ones would write one path,
        // perhaps at the same moment.
        Parallel.ForEach(LeagueNation.All.SelectMany(static n => n.Clubs), club => SaveMark(atlases, $"badge_{club.Id}", CrestPaint.Paint(Crest.Of(club))));
    }

    /// <summary>Large for lists, half as large for shirts.</summary>
    private static void SaveMark(string atlases, string name, Canvas picture)
    {
        picture.Finish().Save(Path.Combine(atlases, "NationIcons", $"{name}.png"));
        picture.Finish(2).Save(Path.Combine(atlases, "AdLogo", $"{name}.png"));
    }
}
