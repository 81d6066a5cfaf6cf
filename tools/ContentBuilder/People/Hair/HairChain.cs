using System.Numerics;
using Platform;

namespace ContentBuilder.People;

/// <summary>The bones of hair that swings: the head's origin and the knot, which are fixed, then the free ones down the hair.</summary>
public sealed class HairChain
{
    private const int Root = 0, Knot = 1, FreeBones = 5;

    private readonly Vector3[] path;
    private readonly float fixedShare;

    /// <param name="middle">The middle of the hanging hair from the knot on, in even steps and the head's own units.</param>
    /// <param name="fixedShare">So much of it stands off the knot and doesn't swing.</param>
    public HairChain(IEnumerable<Vector3> middle, float fixedShare)
    {
        path = [.. middle.Select(static p => (HeadField.ToWorld(p) - Skeleton.Head) * new Vector3(-1, 1, 1))];
        this.fixedShare = fixedShare;
        Joints = [Vector3.Zero, path[0], .. Enumerable.Range(0, FreeBones).Select(bone => At(fixedShare + bone * BoneShare))];
    }

    /// <summary>Where each bone begins, from the head's bone in the game's axes.</summary>
    public IReadOnlyList<Vector3> Joints { get; }

    private float BoneShare => (1 - fixedShare) / FreeBones;

    /// <summary>Pose snapshots leave out what begins with "hair_".</summary>
    public static string NameOf(int bone) => bone switch { Root => "hair_root", Knot => "hair_knot", _ => $"hair_link{bone - Knot}" };

    /// <summary>Binds the vertices from this one on to the chain, and those before it to the head.</summary>
    public void Bind(Mesh mesh, int firstHanging)
    {
        var weights = mesh.Vertices.Select((p, i) => i < firstHanging ? Whole(Root) : Between(ShareAt(p)));
        mesh.Weights = [.. weights, Whole(Root), Whole(Root)];
        mesh.BindPoses = [.. Joints.Select(static joint => Matrix4x4.CreateTranslation(-joint))];

        // a mesh is as large as its vertices lie apart: two that no triangle uses span the whole swing
        var pivot = Joints[Knot + 1];
        var reach = new Vector3(mesh.Vertices.Skip(firstHanging).Max(p => Vector3.Distance(p, pivot)) * 1.1f);
        mesh.Vertices = [.. mesh.Vertices, pivot - reach, pivot + reach];
        mesh.Normals = [.. mesh.Normals, Vector3.UnitY, Vector3.UnitY];
        mesh.Uv = [.. mesh.Uv, default, default];
        mesh.Colors = [.. mesh.Colors!, default, default];
        mesh.Changed();
    }

    private static BoneWeight Whole(byte bone) => new(bone, 0, 0, 0, 1, 0, 0, 0);

    /// <summary>A bone has its middle to itself and shares its ends with its neighbours.</summary>
    private BoneWeight Between(float share)
    {
        var place = Math.Clamp((share - fixedShare) / BoneShare + .5f, 0, FreeBones);
        var upper = Math.Min((int)place, FreeBones - 1);
        var lowerWeight = place - upper;
        return new((byte)(Knot + upper), (byte)(Knot + upper + 1), 0, 0, 1 - lowerWeight, lowerWeight, 0, 0);
    }

    private float ShareAt(Vector3 point)
    {
        const int samples = 100;
        return Enumerable.Range(0, samples + 1).Select(static i => (float)i / samples).MinBy(share => Vector3.DistanceSquared(At(share), point));
    }

    private Vector3 At(float share)
    {
        var place = share * (path.Length - 1);
        var before = Math.Min((int)place, path.Length - 2);
        return Vector3.Lerp(path[before], path[before + 1], place - before);
    }
}
