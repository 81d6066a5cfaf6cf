using System.Numerics;
using System.Xml.Linq;
using Schema;
using static ContentBuilder.Geometry.Markup;

namespace ContentBuilder.People;

/// <summary>The object tree that every player, referee and linesman of a match is a copy of.</summary>
public static class PlayerTemplate
{
    private const string Folder = "Assets/Models/player2021/";

    /// <summary>The balls that keep swinging hair off the body, where they lie on the resting man. They include the hair's own thickness.</summary>
    private static readonly (string Name, string Node, Vector3 Middle, float Radius)[] Colliders =
    [
        ("Head", "Bip01 Head", new(0, 1.805f, -.008f), .118f),
        ("Neck", "Bip01 Neck", new(0, 1.655f, -.01f), .105f),
        ("Back", "Bip01 Spine1", new(0, 1.46f, .025f), .165f),
        ("LeftShoulder", "Bip01 L Clavicle", new(-.115f, 1.52f, -.015f), .1f),
        ("RightShoulder", "Bip01 R Clavicle", new(.115f, 1.52f, -.015f), .1f),
    ];

    /// <summary>Celebrations that are meant for whoever watches at home.</summary>
    private static readonly string[] ToTheViewers = ["cele_kiss_female", "celebration_dremont_peace", "celebration_sorvilla_shrug"];

    /// <param name="clips">Asset paths of all that its animator can play; the first is its rest.</param>
    public static XElement Make(IEnumerable<string> clips) => Node("Team_1",
        new XElement("PlayerBoneHolder",
            new XAttribute("body", List([".", .. Rig.Bones.Skip(1).Select(b => PathOf(b.Node))])),
            new XAttribute("heroMark", "heroMark")),
        new XElement("PlayerRender",
            new XAttribute("bodyRenders", "body_lod3;body_lod3_female;body_lod3_longsleeve"),
            new XAttribute("sideline", "flag"),
            new XAttribute("hairProto", "hairProto")),
        // it stays off until a cutscene takes the man over, or it would overwrite the match's poses
        new XElement("Animator", new XAttribute("enabled", "false"), new XAttribute("clips", List(clips))),
        new XElement("IKLookAtCamera", new XAttribute("actionOn", List(ToTheViewers))),
        new XElement("Mood"),
        Nodes(""),
        Node("Dummy_cup"),
        Skinned("body_lod1", active: true, "skin", "cloth", "cloth", "boots"),
        Skinned("head_lod1", active: true, "eye", "face"),
        Skinned("body_lod3", active: true, "far"),
        Skinned("body_lod1_female", active: false, "skin", "cloth", "cloth", "boots"),
        Skinned("head_lod1_female", active: false, "face", "eye"),
        Skinned("body_lod3_female", active: false, "far"),
        Skinned("body_lod3_longsleeve", active: false, "far"),
        Skinned("flag", active: false, "flag"),
        Mark("selected"), Mark("selected2"), Mark("heroMark"),
        Node("hairProto", new XAttribute("active", "false"), HairStyles.All.Select(Hair)));

    private static IEnumerable<XElement> Nodes(string parent) =>
        Rig.Nodes.Where(n => n.Parent == parent)
            .Select(n => Node(n.Name, new XAttribute("pos", Text(Place(n))), Turn(n), Nodes(n.Name), CollidersOf(n)));

    /// <summary>They come after a bone's other children, of which cameras take the first.</summary>
    private static IEnumerable<XElement> CollidersOf(RigNode node) => Colliders.Where(ball => ball.Node == node.Name).Select(ball =>
        Node($"BraidCollider{ball.Name}",
            new XAttribute("pos", Text(ball.Middle - node.Rest)),
            new XAttribute("scale", Text(new Vector3(ball.Radius * 2))),
            new XElement("BraidSphereCollider")));

    private static Vector3 Place(RigNode node)
    {
        if (node.Parent == "") return node.Rest;
        var parent = Rig.Nodes.Single(n => n.Name == node.Parent);
        return Vector3.Transform(node.Rest - parent.Rest, Quaternion.Inverse(Rig.RestTurn(parent.Name)));
    }

    /// <summary>Only the pelvis rests turned, by half a turn; its children turn back.</summary>
    private static XAttribute[] Turn(RigNode node) =>
        Rig.RestTurn(node.Name) == Rig.RestTurn(node.Parent) ? [] : [new("rot", "0 180 0")];

    private static XElement Skinned(string mesh, bool active, params string[] materials) => Node(mesh,
        (XAttribute[])(active ? [] : [new("active", "false")]),
        new XElement("SkinnedRenderer",
            new XAttribute("mesh", $"{Folder}{mesh}.mesh"),
            new XAttribute("shared", List(materials.Select(Material))),
            new XAttribute("bones", List(Skeleton.Nodes.Select(PathOf))),
            new XAttribute("rootBone", "Bip01")));

    private static XElement Hair(HairStyle style) => Node(style.Name,
        Shown($"{Folder}hair/{style.Name}.mesh", Material("hair")),
        style.Chain is { } chain ? Swinging(chain) : []);

    private static XElement[] Swinging(HairChain chain)
    {
        var names = Enumerable.Range(0, chain.Joints.Count).Select(HairChain.NameOf).ToArray();
        var paths = names.Select((_, bone) => string.Join('/', names[..(bone + 1)]));
        return [new("BraidRenderer", new XAttribute("_rootBone", names[0]), new XAttribute("_bones", List(paths))), Link(0, Vector3.Zero)];

        XElement Link(int bone, Vector3 above) => Node(names[bone],
            new XAttribute("pos", Text(chain.Joints[bone] - above)),
            (XElement[])(bone + 1 < names.Length ? [Link(bone + 1, chain.Joints[bone])] : []));
    }

    private static XElement Mark(string name) => Node(name, new XAttribute("active", "false"), new XAttribute("pos", "0 0.01 0"),
        Shown($"{Folder}mark.mesh", Material("mark")));

    private static string Material(string name) => $"{Folder}Materials/{name}.mat";

    private static string PathOf(string node)
    {
        var parent = Rig.Nodes.Single(n => n.Name == node).Parent;
        return parent == "" ? node : $"{PathOf(parent)}/{node}";
    }

    private static string List(IEnumerable<string> items) => string.Join(';', items);
}
