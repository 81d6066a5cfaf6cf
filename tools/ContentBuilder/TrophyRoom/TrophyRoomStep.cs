/*
 * Builds the gallery's model, paints the wood and the lamp's beam, and saves them together in
 * Assets/Models/TrophyRoom under the target folder.
 */
namespace ContentBuilder.TrophyRoom;

/// <summary>The gallery in which the trophies stand.</summary>
public sealed class TrophyRoomStep : IStep
{
    public string Name => "TrophyRoom";
    public IReadOnlyList<string> Reads => ["tools/ContentBuilder/Geometry", "tools/ContentBuilder/Stadium/Shapes.cs"];

    public void Run(string target, string content)
    {
        var folder = Path.Combine(target, "Assets/Models/TrophyRoom");
        Gallery.Build().Save(folder, "gallery");
        GalleryPaint.Wood().Save(Path.Combine(folder, "wood.png"));
        GalleryPaint.Beam().Save(Path.Combine(folder, "beam.png"));
    }
}
