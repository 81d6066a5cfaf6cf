using HV;
using Platform.Desktop;

namespace Bench.Pictures;

/// <summary>All trophy pictures on one sheet, as the windows get them: trophies [FILE].</summary>
internal sealed class TrophySheet : IBenchmark
{
    private const int Columns = 12, Width = 156, Height = 205;

    public string Name => "trophies";

    public void Run(string[] args)
    {
        using var host = DesktopTest.Pictures(Columns * Width, 5 * Height);
        GameStart.Begin();
        host.Until(static () => Halvorine.GameReady);
        host.Run(10);
        var sheet = new SceneObject("sheet", ui: true);
        sheet.Add<Canvas>().order = short.MaxValue;
        Cell(sheet, 0, 0, 1e4f, 1e4f).Add<Image>().color = new Color(.05f, .08f, .16f);
        var names = Assets.Search("Trophy/prefab/").Select(static path => Path.GetFileNameWithoutExtension(path)).ToList();
        var made = 0;
        foreach (var (i, name) in names.Index())
        {
            var picture = Cell(sheet, i % Columns * Width, i / Columns * Height, Width, Height).Add<RawImage>();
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

    private static SceneObject Cell(SceneObject sheet, float x, float y, float width, float height)
    {
        var cell = new SceneObject("cell", sheet, ui: true);
        cell.Rect.AnchorMin = cell.Rect.AnchorMax = cell.Rect.Pivot = default;
        cell.Rect.AnchoredPosition = new(x, y);
        cell.Rect.SizeDelta = new(width, height);
        return cell;
    }
}
