using System.Runtime.InteropServices;

namespace Game.Tests.Render;

public sealed class BraidTests : IDisposable
{
    private readonly ComputingGpu gpu = new();
    private readonly TestHost host;

    public BraidTests()
    {
        host = new TestHost(new NullHost(), gpu);
        Template.Use(typeof(BraidRenderer).Assembly);
        new SceneObject("camera").Add<Camera>().Transform.Position = new Vector3(0, 1, -5);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Bones_are_laid_out_fixed_first_and_run_once_a_frame()
    {
        var first = Braid(bones: 5);
        var second = Braid(bones: 7);
        host.Run(1);
        host.Run(1);
        var bones = gpu.Records<BoneGPU>("_bones");
        Assert.Equal([-1, -1, -1, -1, 1, 4, 5, 3, 7, 8, 9, 10], bones.Select(static bone => bone.parentIdx));
        Assert.Equal([0, 1, 5, 6, 2, 3, 4, 7, 8, 9, 10, 11], bones.Select(static bone => bone.matrixIdx));
        Assert.Equal((new Vector3(0, -5, 0), 1), (bones[6].tailPosition, bones[6].length));
        Assert.Equal([2, 12, 4, 4], (int[])gpu.Shader!.Values["_counts"]);
        Assert.Equal([0, 1, .. Enumerable.Repeat(2, 10), 3, 4, 5], gpu.Kernels);
        Assert.Equal([0, 5], new[] { first, second }.Select(static braid => braid.Get<MeshRenderer>()!.Own[0].Float("_BoneMatrixOffset")));
        Assert.Equal(new Vector2(8), first.Get<MeshRenderer>()!.Own[0].Texture("_BoneMatrixTex")!.Size);
    }

    [Fact]
    public void A_braid_that_comes_later_leaves_no_record_empty()
    {
        Braid(bones: 4);
        for (var i = 0; i < 3; i++) host.Run(1);
        Braid(bones: 4).Transform.Position = Vector3.UnitX;
        host.Run(1);
        Assert.Equal([Matrix4x4.Identity, Matrix4x4.CreateTranslation(Vector3.UnitX)],
            gpu.Records<BraidGPU>("_braids").Select(static braid => braid.boneLocalToWorldMatrix));
    }

    [Fact]
    public void A_seventh_collider_is_an_error()
    {
        var braid = Braid(bones: 4);
        braid._colliders = [.. Enumerable.Range(0, 7).Select(static _ => new SceneObject("ball").Add<BraidSphereCollider>())];
        BraidManager.Instance.SimulateFrame();
        host.Expect("Braid collider count [7] exceeds MAX_COLLIDER_COUNT [6]");
        Assert.Equal(new Vector4(0, 0, 0, .5f), gpu.Records<BraidGPU>("_braids")[0].collider5);
    }

    [Fact]
    public void Switching_off_stops_every_braid_and_those_to_come()
    {
        List<BraidRenderer> braids = [Braid(bones: 4), Braid(bones: 4), Braid(bones: 4)];
        BraidManager.Instance.SimulateFrame();
        BraidManager.Instance.DisableBraidManager();
        braids.Add(Braid(bones: 4));
        Assert.All(braids, static braid => Assert.False(braid.Enabled || braid.Get<MeshRenderer>()!.Own[0].Keywords != 0));
    }

    [Theory]
    [InlineData("hair_long_braid_female")]
    [InlineData("hair_Corisande")]
    [InlineData("hair_horsetail")]
    [InlineData("hair_horsetail_high")]
    public void A_long_style_rests_outside_the_body_and_swings_near_and_far_on_a_material_of_its_own(string style)
    {
        var woman = Woman(style);
        var braid = woman.hairs!.Get<BraidRenderer>()!;
        BraidManager.Instance.SimulateFrame();
        Assert.InRange(braid._colliders.Length, 4, 6);
        foreach (var bone in gpu.Records<BoneGPU>("_bones").Where(static bone => bone.length > 0))
            Assert.All(braid._colliders, ball => Assert.True(Vector3.Distance(bone.tailPosition, ball.Transform.Position) > ball.Sphere.W, ball.Owner.Name));

        woman.SwitchLod(high: false);
        host.Run(1);
        host.Run(1);
        Assert.Equal(woman.hairs.mesh!.Vertices.Length, woman.hairs.mesh.Weights!.Length);
        Assert.NotEqual(0, woman.hairs.Own[0].Keywords);
        Assert.Equal(0, HairTextureAtlas.Instance.HairMaterial.Keywords);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 400)]
    public void Hair_rests_without_compute_and_on_a_figure_of_a_window(bool compute, float scale)
    {
        gpu.Info = gpu.Info with { Compute = compute };
        var hair = Woman("hair_horsetail", scale).hairs!;
        host.Run(1);
        host.Run(1);
        Assert.True(hair.IsVisible || compute);
        Assert.Equal(0, hair.Own[0].Keywords);
        Assert.Empty(gpu.Kernels);
    }

    [Fact]
    public void Skinned_hair_and_marker_balls_are_turned_into_a_braid_and_its_colliders()
    {
        var player = new SceneObject("player");
        new SceneObject("BraidCollider1", player).Add<MeshRenderer>();
        var hair = new SceneObject("hair", player);
        var chain = Chain(hair, bones: 4);
        var style = new SceneObject("hair_long", hair);
        style.Add(new SkinnedRenderer { mesh = Strand(bones: 4), rootBone = chain[0], bones = chain });
        BraidManager.GeneratePlayer(player);
        BraidManager.CreateHair(hair);
        BraidManager.InitColliders(hair, player);
        host.Run(1);
        Assert.Equal(style, player.GetAll<Renderer>().Single().Owner);
        Assert.Equal("player/hair/hair_long/bone0/bone1", style.Get<BraidRenderer>()!._bones[1].Owner.Path);
        Assert.Single(style.Get<BraidRenderer>()!._colliders);
    }

    private static PlayerRender Woman(string style, float scale = 1)
    {
        var woman = Assets.Load<SceneObject>("Assets/Models/player2021/Team_1")!.Clone().Get<PlayerRender>()!;
        woman.Transform.LocalScale = new Vector3(scale);
        woman.ChangeHair(style, Color.White, color2: null, colorSpec: null, useatlas: true);
        return woman;
    }

    /// <summary>Bones of a metre that hang straight down.</summary>
    private static SceneObject[] Chain(SceneObject above, int bones) => [.. Enumerable.Range(0, bones).Select(bone =>
    {
        above = new SceneObject($"bone{bone}", above);
        above.Transform.LocalPosition = bone == 0 ? Vector3.Zero : -Vector3.UnitY;
        return above;
    })];

    private static Mesh Strand(int bones) => new() { BindPoses = [.. Enumerable.Repeat(Matrix4x4.Identity, bones)] };

    private static BraidRenderer Braid(int bones)
    {
        var hair = new SceneObject("hair");
        Transform[] chain = [.. Chain(hair, bones).Select(static bone => bone.Transform)];
        hair.Add(new MeshRenderer { mesh = Strand(bones), shared = [new Material("Hv/Hair")] });
        return (BraidRenderer)hair.Add(new BraidRenderer { _rootBone = chain[0], _bones = chain });
    }

    /// <summary>Notes the kernels that it is asked to run.</summary>
    private sealed class ComputingGpu : IGpu
    {
        public GpuInfo Info { get; set; } = new("computing", "", Compute: true, 16384);
        public ComputeShader? Shader { get; private set; }
        public List<int> Kernels { get; } = [];

        public T[] Records<T>(string buffer) where T : struct => MemoryMarshal.Cast<byte, T>(((ComputeBuffer)Shader!.Values[buffer]).Bytes.AsSpan()).ToArray();

        public void Dispatch(ComputeShader shader, int kernel, int x, int y, int z)
        {
            Shader = shader;
            Kernels.Add(kernel);
        }

        public void Begin(RenderTexture? target, in Matrix4x4 view, in Matrix4x4 projection) { }
        public void Clear(Color? color, bool depth, RectInt? clip = null) { }
        public void Draw(in DrawCall call) { }
        public void DrawUi(UiDrawList list, int firstBatch, int count) { }
        public void Mips(RenderTexture texture) { }
        public byte[] Read(Texture texture) => [];
        public void Free(uint twin) { }
        public void Present(RenderTexture screen) { }
    }
}
