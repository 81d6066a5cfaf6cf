using HV;
using Platform.Desktop;

namespace Bench.Pictures;

/// <summary>All trophy pictures on one sheet, as the windows get them, each beside its locked form: trophies [FILE].</summary>
internal sealed class TrophySheet : IBenchmark
{
    private const int Columns = 20, Rows = 6, Width = 117, Height = 154;

    public string Name => "trophies";

    public void Run(string[] args)
    {
        using var host = DesktopTest.Pictures(Columns * Width, Rows * Height);
        GameStart.Begin();
        host.Until(static () => Halvorine.GameReady);
        host.Run(10);
        var sheet = new SceneObject("sheet", ui: true);
        sheet.Add(new Canvas { order = short.MaxValue, reference = new(Columns * Width, Rows * Height) });
        Cell(sheet, 0, 0, 1e4f, 1e4f).Add<Image>().color = new Color(.05f, .08f, .16f);
        var names = Assets.Search("Trophy/prefab/").Select(static path => Path.GetFileNameWithoutExtension(path)).ToList();
        var made = 0;
        foreach (var (i, name) in names.Index())
        {
            var x = 2 * i % Columns * Width;
            var y = 2 * i / Columns * Height;
            var picture = Cell(sheet, x, y, Width, Height).Add<RawImage>();
            ShowLocked(Cell(sheet, x + Width * 1.5f, y + Height * .07f, 0, 0), name);
            TrophyPicGenerater.Instance.GetProfilePic(name, (texture, cell) =>
            {
                picture.texture = texture;
                picture.uvRect = cell;
                made++;
            });
        }
        host.Until(() => made == names.Count);
        host.Shot(args.FirstOrDefault() ?? "trophies.png");
    }

    /// <summary>A window shows a trophy that somebody else has won as a dull model.</summary>
    private static void ShowLocked(SceneObject foot, string name)
    {
        foot.Transform.LocalScale = new(.28f);
        foot.Add<RawImage>();
        foot.Add<TrophySlot>().Show(name, isMissed: true);
    }

    private static SceneObject Cell(SceneObject sheet, float x, float y, float width, float height)
    {
        var cell = new SceneObject("cell", sheet, ui: true);
        cell.Rect.AnchorMin = cell.Rect.AnchorMax = cell.Rect.Pivot = default;
        cell.Rect.AnchoredPosition = new(x, y);
        cell.Rect.SizeDelta = new(width, height);
        return cell;
    }
}
