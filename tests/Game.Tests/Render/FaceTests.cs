namespace Game.Tests.Render;

public sealed class FaceTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();

    public FaceTests() => Template.Use(typeof(PlayerRender).Assembly);

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Players_who_mix_the_same_heads_alike_have_faces_of_their_own_and_keep_them(bool female)
    {
        float[] looks = [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 38, 33, 29], similar = [.. looks[..13], 35, 34, 31];
        Assert.Equal(0, Difference(Face(looks, female), Face(looks, female)));
        // the heads alone would differ by half a millimetre
        Assert.InRange(Difference(Face(looks, female), Face(similar, female)), .002f, .03f);
    }

    private static Vector3[] Face(float[] looks, bool female)
    {
        var figure = Assets.Load<SceneObject>("Assets/Models/player2021/Team_1")!.Clone();
        var render = figure.Get<PlayerRender>()!;
        if (female) render.MarkFemale();
        render.SetBlendShapeWeight(looks);
        var mesh = new Mesh();
        figure.Find(female ? "head_lod1_female" : "head_lod1")!.Get<SkinnedRenderer>()!.Bake(mesh);
        return mesh.Vertices;
    }

    private static float Difference(Vector3[] one, Vector3[] other) => one.Zip(other, Vector3.Distance).Max();
}
