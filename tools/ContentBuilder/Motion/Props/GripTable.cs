using System.Numerics;
using System.Xml.Linq;
using Platform;
using static ContentBuilder.Geometry.Markup;

namespace ContentBuilder.Motion;

/// <summary>For each trophy its place between the lifter's hands, and the hands on its plinth, however wide that is.</summary>
internal static class GripTable
{
    private const string File = "Assets/Models/IKConfigs/IKHoldCupConfig.asset.xml", Meshes = "Assets/Models/Trophy/Mesh";

    /// <summary>The heights between which a trophy's plinth is measured, in its own units.</summary>
    private const float PlinthFrom = .12f, PlinthTo = .34f;

    /// <summary>The game turns a hand by this after the table's value.</summary>
    private static readonly Quaternion HandAxes = Turn.Euler(0, -90, 0) * Turn.Euler(0, 0, 180);

    private static readonly Quaternion ToTrophy = Quaternion.Conjugate(Grip.TrophyTurn);

    public static void Save(string target, string content, Grip grip)
    {
        string[] meshes = [.. Directory.GetFiles(Path.Combine(content, Meshes)).Order(StringComparer.Ordinal)];
        var radii = Array.ConvertAll(meshes, PlinthRadius);
        XAttribute Each(string name, Func<int, string> value) => new(name, string.Join(';', Enumerable.Range(0, meshes.Length).Select(value)));

        var table = new XElement("HoldCupIKConfigs",
            Each("cupNames", i => Path.GetFileNameWithoutExtension(meshes[i])),
            Each("cupLocalPos", _ => Text(Vector3.Zero)),
            Each("cupLocalRotation", _ => Text(Grip.TrophyTurn)),
            Each("cupLocalScale", _ => Text(new Vector3(Grip.TrophyScale))),
            Each("LeftHandIKPos", i => Text(Wrist(grip.Left, radii[i]))),
            Each("RightHandIKPos", i => Text(Wrist(grip.Right, radii[i]))),
            Each("LeftHandIKRotation", _ => Text(Rotation(grip.Left))),
            Each("RightHandIKRotation", _ => Text(Rotation(grip.Right))),
            Each("leftFinger", _ => "left"),
            Each("rightFinger", _ => "right"));
        Write(Node("IKHoldCupConfig", table, FingersOf("left", grip.Left), FingersOf("right", grip.Right)), target, File);
    }

    private static float PlinthRadius(string mesh) => Grip.TrophyScale
        * MeshFile.Read(System.IO.File.ReadAllBytes(mesh)).Vertices.Where(static p => p.Z is > PlinthFrom and < PlinthTo).Max(static p => MathF.Abs(p.X));

    private static Vector3 Wrist(Grip.Hand hand, float radius)
    {
        var outwards = Vector3.UnitX * MathF.Sign(hand.Wrist.X) * (radius - Hold.All["cup"].Point.X);
        return Vector3.Transform(hand.Wrist + outwards, ToTrophy) / Grip.TrophyScale;
    }

    private static Quaternion Rotation(Grip.Hand hand) => ToTrophy * hand.Turn * Quaternion.Conjugate(HandAxes);

    private static XElement FingersOf(string name, Grip.Hand hand)
    {
        string[] joints = ["_1stPhalange", "_2ndPhalange", "_3rdPhalange"];
        var lists = joints.Zip(hand.Fingers, static (joint, turns) => new XAttribute(joint, string.Join(';', turns.Select(Text))));
        return Node(name, new XElement("FingerIKConfigs", lists));
    }
}
