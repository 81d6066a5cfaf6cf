using System.Numerics;
using Bench.Pictures;
using EngineMessages;
using Platform.Desktop;

namespace Bench.Figures;

/// <summary>Pictures of a dressed match as television shows it.</summary>
internal sealed class FigureShots
{
    private readonly DesktopTest pictures;
    private readonly DressedMatch match;
    private readonly string folder;

    public FigureShots(DesktopTest pictures, DressedMatch match, string folder)
    {
        (this.pictures, this.match, this.folder) = (pictures, match, folder);
        _ = new SampleStadium();
        Directory.CreateDirectory(folder);
    }

    public void Take(List<FrameDetail> frames)
    {
        for (var i = 0; i < 3; i++)
        {
            var frame = frames[i * 250];
            match.Pose(frame);
            var ball = DressedMatch.Ball(frame) with { Y = 0 };
            Shot($"broadcast-{i}", ball + new Vector3(-4, 15, -42), ball, 24);
            Shot($"closer-{i}", ball + new Vector3(-3, 4, -16), ball + Vector3.UnitY, 30);
            FromNear($"close-{i}", match.Men.MinBy(m => (m.body[0].Position - ball).Length())!.body[0].Position, -1);
        }
        FromNear("keeper", match.Men[0].body[0].Position, -1);
        FromNear("referee", match.Men[22].body[0].Position, -1);
        FromNear("linesman", match.Men[23].body[0].Position, 1);
    }

    private void FromNear(string name, Vector3 man, float side)
    {
        match.Show(near: true);
        Shot(name, man + new Vector3(1.5f, 1.5f, 4 * side), man + Vector3.UnitY, 40);
        match.Show(near: false);
    }

    private void Shot(string name, Vector3 from, Vector3 to, float fov)
    {
        match.Look(from, to, fov);
        do pictures.Run(1);
        while (!HV.PaintQueue.Idle);
        pictures.Shot(Path.Combine(folder, name + ".png"));
    }
}
