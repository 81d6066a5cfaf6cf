using System.Numerics;
using Schema;

namespace Bench.Pictures;

/// <summary>A man of about 1,000 triangles on the 16 bones of the rig, who runs on the spot.</summary>
internal sealed class SampleFigure
{
    private static readonly Lazy<Mesh> Body = new(Build);

    private readonly SceneObject[] bones;

    public SampleFigure(SceneObject parent, Texture2D kit, Material? shadow)
    {
        Root = new SceneObject("player", parent);
        bones = new SceneObject[Rig.Bones.Count];
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = Rig.Bones[i];
            bones[i] = new SceneObject(bone.Name, bone.Parent < 0 ? Root : bones[bone.Parent]);
            bones[i].Transform.LocalPosition = bone.Rest - (bone.Parent < 0 ? Vector3.Zero : Rig.Bones[bone.Parent].Rest);
        }
        var skin = Root.Add<SkinnedRenderer>();
        (skin.mesh, skin.bones) = (Body.Value, bones);
        var material = new Material("Hv/Player");
        material.Set("_MainTex", kit);
        skin.shared = shadow == null ? [material] : [material, shadow];
    }

    public static int Triangles => Body.Value.Subs[0].Length / 3;
    public SceneObject Root { get; }

    public void Run(float time)
    {
        var s = MathF.Sin(time * 9);
        Turn(10, s * 42 - 8);
        Turn(13, -s * 42 - 8);
        Turn(11, 25 + MathF.Max(0, -MathF.Cos(time * 9)) * 80);
        Turn(14, 25 + MathF.Max(0, MathF.Cos(time * 9)) * 80);
        bones[2].Transform.LocalRotation = Platform.Turn.Euler(8, s * 6, 0);
        bones[4].Transform.LocalRotation = Platform.Turn.Euler(-s * 38, 0, 0) * Platform.Turn.Euler(0, 0, 72);
        bones[7].Transform.LocalRotation = Platform.Turn.Euler(s * 38, 0, 0) * Platform.Turn.Euler(0, 0, -72);
        bones[5].Transform.LocalRotation = Platform.Turn.Euler(0, 80, 0);
        bones[8].Transform.LocalRotation = Platform.Turn.Euler(0, -80, 0);
    }

    private void Turn(int bone, float degrees) => bones[bone].Transform.LocalRotation = Platform.Turn.Euler(degrees, 0, 0);

    private static Mesh Build()
    {
        var b = Rig.Bones.Select(static x => x.Rest).ToArray();
        Color32 lit = new(255, 255, 255), dim = new(215, 255, 255);
        var s = new Shapes();
        s.Tube(b[1] - new Vector3(0, .12f, 0), b[2] + new Vector3(0, .02f, 0), .15f, .14f, 1, 1, 12, 3, dim, .72f);
        s.Tube(b[2], b[3] - new Vector3(0, .05f, 0), .135f, .18f, 2, 1, 12, 6, lit, .62f);
        s.Tube(b[3] - new Vector3(0, .08f, 0), b[3] + new Vector3(0, .1f, .01f), .055f, .052f, 3, 2, 8, 2, dim);
        s.Tube(b[3] + new Vector3(0, .06f, .03f), b[3] + new Vector3(0, .31f, .02f), .07f, .085f, 3, 3, 12, 5, lit);
        for (var side = 0; side < 2; side++)
        {
            int arm = 4 + side * 3, leg = 10 + side * 3;
            var outward = new Vector3(side == 0 ? -1 : 1, 0, 0);
            s.Tube(b[arm] - outward * .03f, b[arm + 1], .062f, .045f, arm, 2, 8, 5, lit);
            s.Tube(b[arm + 1], b[arm + 2], .043f, .032f, arm + 1, arm, 8, 4, lit);
            s.Tube(b[arm + 2], b[arm + 2] + outward * .16f, .036f, .028f, arm + 2, arm + 1, 8, 2, lit);
            s.Tube(b[leg] + new Vector3(0, .06f, 0), b[leg + 1], .1f, .06f, leg, 1, 9, 6, lit);
            s.Tube(b[leg + 1], b[leg + 2], .058f, .042f, leg + 1, leg, 9, 5, lit);
            s.Tube(b[leg + 2] + new Vector3(0, -.045f, -.06f), b[leg + 2] + new Vector3(0, -.055f, .18f), .045f, .04f, leg + 2, leg + 2, 8, 3, lit);
        }
        return s.Mesh([.. b.Select(static rest => Matrix4x4.CreateTranslation(-rest))]);
    }
}
