namespace Game.Tests.Render;

public sealed class ShadowTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Bodies_cast_one_shadow_for_each_light_and_marks_none()
    {
        CastPlaneShadow.StadiumName = "";
        Assert.Equal(new Vector4(0, .9421f, .3355f, 0), Rounded(CastPlaneShadow.shareMaterials.Single().Vector("_LightDir")));
        var man = new SceneObject("man");
        var parts = new[] { "body", "hair_short", "selected2", "light", "light 3" }.Select(name => Part(man, name)).ToList();
        man.Add<CastPlaneShadow>();
        host.Run(2);
        man.Add<CastPlaneShadow>();
        host.Run(2);
        Assert.Equal([2, 1, 1, 1, 2], parts.Select(static part => part.Own.Length));
    }

    [Fact]
    public void What_flies_throws_its_shadow_along_the_light()
    {
        var ball = new SceneObject("ball");
        ball.Transform.Position = new Vector3(1, 4, 0);
        var shadow = new SceneObject("shadow", ball).Add<PlaneShadow>();
        shadow.Init(.5f, 1, 0, isPlayer: false);
        host.Run(1);
        Assert.Equal(new Vector3(-1, 0, 0), shadow.Transform.Position);
    }

    private static MeshRenderer Part(SceneObject man, string name)
    {
        var part = new SceneObject(name, man).Add<MeshRenderer>();
        part.shared = [new Material("Hv/Player")];
        return part;
    }

    private static Vector4 Rounded(Vector4 v) => new(MathF.Round(v.X, 4), MathF.Round(v.Y, 4), MathF.Round(v.Z, 4), v.W);
}
