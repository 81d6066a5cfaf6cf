using System.Numerics;

namespace Bench.Pictures;

/// <summary>25 running figures on a pitch in a full stadium.</summary>
internal sealed class SampleMatch
{
    private readonly Camera camera;
    private readonly List<SampleFigure> figures = [];

    public SampleMatch()
    {
        _ = new SampleStadium();
        Shine(new(-.45f, .80f, -.55f), new Color(1.25f, 1.18f, 1.04f));
        Shine(new(.7f, .55f, .45f), new Color(.42f, .50f, .64f));
        var shadow = new Material("Hv/PlaneShadow");
        shadow.Set("_LightDir", new Vector4(0, .9421f, .3355f, 0));
        shadow.Set("_ShadowColor", new Vector4(0, 0, 0, .753f));
        var home = SampleTextures.Kit(SampleTextures.Rgb(0xC8202E), SampleTextures.Rgb(0x14213D));
        var away = SampleTextures.Kit(SampleTextures.Rgb(0x4C9BE0), SampleTextures.Rgb(0xF4F4F4));
        var players = new SceneObject("players");
        for (var i = 0; i < 25; i++)
        {
            var figure = new SampleFigure(players, i % 2 == 0 ? home : away, shadow);
            figure.Root.Transform.LocalPosition = new((i % 7 - 3) * 8 + MathF.Sin(i) * 2, 0, (i / 7 - 1.5f) * 11 + MathF.Cos(i * 3) * 3);
            figure.Root.Transform.LocalEuler = new(0, i * 40, 0);
            figures.Add(figure);
        }
        _ = new SampleHud();
        camera = new SceneObject("camera").Add<Camera>();
    }

    public void Look(Vector3 from, Vector3 to, float fov)
    {
        camera.Transform.Position = from;
        camera.Transform.LookAt(to);
        camera.fov = fov;
    }

    public void Move(float time)
    {
        for (var i = 0; i < figures.Count; i++) figures[i].Run(time + i * .37f);
    }

    private static void Shine(Vector3 towards, Color color)
    {
        var light = new SceneObject("light").Add<Light>();
        light.Transform.Forward = -towards;
        light.color = color;
    }
}
