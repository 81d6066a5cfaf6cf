namespace Game.Tests.Render;

public sealed class FadeTests : IDisposable
{
    private const string Offset = "_VertexAlphaOffset";

    private readonly TestHost host = TestHost.Headless();

    public FadeTests() => Template.Use(typeof(PlayerRender).Assembly);

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(false, 1, .5f, -1)]
    [InlineData(true, -1, -.5f, 1)]
    public void A_fade_drives_body_and_hair_of_one_man_only(bool reverse, float start, float quarter, float end)
    {
        var man = Man();
        man.Get<PlayerRender>()!.ChangeHair("hair_short_crop", Color.White, color2: null, colorSpec: null, useatlas: true);
        var fade = new VertexFadeEffect();
        fade.Start(man, reverse);
        Check(start, source: 5);
        fade.UpdateTransition(.25f);
        Check(quarter, source: 5);
        fade.End();
        Check(end, source: 1);

        void Check(float offset, int source)
        {
            Assert.Equal((offset, source), (Body(man).Own[0].Float(Offset), Body(man).Own[0].Float("_BlendSrcMode")));
            Assert.Equal(offset, man.Get<PlayerRender>()!.hairs!.Own[0].Float(Offset));
            Assert.Equal(1, Body(man).shared[0].Float(Offset));
        }
    }

    [Fact]
    public void Light_and_shine_outlast_two_fades_that_overlap()
    {
        var mesh = Body(Man()).mesh!;
        var before = mesh.Colors!.ToArray();
        VertexFadeEffect first = new(), second = new();
        first.Start(Man(), reverse: false);
        second.Start(Man(), reverse: true);
        first.End();
        Assert.Equal(before.Select(static colour => colour with { A = 0 }), mesh.Colors!.Select(static colour => colour with { A = 0 }));
        Assert.InRange(mesh.Colors!.Count(static colour => colour.A == 255), before.Length / 10, before.Length / 2);
        second.End();
        Assert.Equal(before, mesh.Colors);
    }

    [Fact]
    public void Central_vertices_share_no_edge_and_a_seam_has_one_flag()
    {
        var mesh = Body(Man()).mesh!;
        var central = Centralities.Of(mesh);
        var triangles = mesh.Subs.SelectMany(static sub => sub.Chunk(3));
        Assert.DoesNotContain(triangles, corners => corners.Where(corner => central[corner]).DistinctBy(corner => mesh.Vertices[corner]).Count() > 1);

        // two triangles that meet in a doubled vertex
        Vector3[] places = [new(0, 0, 0), new(0, 1, 0), new(1, 0, 0), new(0, 0, 0), new(0, -1, 0), new(-1, 0, 0)];
        Assert.Equal([true, false, false, true, false, false], Centralities.Of(new Mesh { Vertices = places, Subs = [[0, 1, 2, 3, 4, 5]] }));
    }

    private static SceneObject Man() => Assets.Load<SceneObject>("Assets/Models/player2021/Team_1")!.Clone();
    private static SkinnedRenderer Body(SceneObject man) => man.Find("body_lod3")!.Get<SkinnedRenderer>()!;
}
