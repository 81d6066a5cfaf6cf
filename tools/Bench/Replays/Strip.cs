using Bench.Figures;
using Common;

namespace Bench.Replays;

/// <summary>Pictures of one replay: a row for each camera, evenly through its shot.</summary>
internal sealed class Strip(TestHost host)
{
    public const int Wide = 640, High = 360;

    private const int Columns = 5, MostRows = 4;
    private const float Every = .4f;

    private readonly List<List<byte[]>> rows = [];
    private string? shot;
    private float next;

    /// <summary>Call after every frame. Pictures under the wipe are left out.</summary>
    public void Take(string? camera)
    {
        if (camera == null || ViewManager.Instance.IsWindowOpen(WindowID.Win_Splash)) return;
        if (camera != shot)
        {
            rows.Add([]);
            next = 0;
        }
        shot = camera;
        if (Clock.Now < next || rows.Count > MostRows) return;
        next = Clock.Now + Every;
        host.Run(1, delta: 0);
        rows[^1].Add(Loop.Gpu.Read(FramePicture.Screen));
    }

    public void Save(string path)
    {
        if (rows.Count > 0) ContactSheet.Save([.. rows.Take(MostRows).Select(Spread)], Wide, High, path);
    }

    /// <summary>More of the end, where the shot is.</summary>
    private static byte[][] Spread(List<byte[]> row) =>
        [.. Enumerable.Range(0, Columns).Select(i => row[(int)MathF.Round((row.Count - 1) * MathF.Pow(i / (Columns - 1f), .6f))])];
}
