using System.Numerics;
using System.Runtime.InteropServices;
using Bench.Pictures;
using Common;
using EngineMessages;
using HV;

namespace Bench.Figures;

/// <summary>Two clubs and three officials, dressed by the game and moved by frames of the match engine.</summary>
internal sealed class DressedMatch
{
    private const int Bones = (int)PlayerBoneHolder.BoneName.count;

    private readonly SceneObject root = new("match");
    private readonly Camera camera;
    private readonly SceneObject ball;

    public DressedMatch(int home, int away)
    {
        CastPlaneShadow.StadiumName = "";
        Shine(new(-.45f, .80f, -.55f), new Color(1.25f, 1.18f, 1.04f));
        Shine(new(.7f, .55f, .45f), new Color(.42f, .50f, .64f));
        camera = new SceneObject("camera", root).Add<Camera>();
        ball = new SceneObject("ball", root);
        var shapes = new Shapes();
        for (var i = 0; i < 8; i++) shapes.Tube(At(i), At(i + 1), Radius(i), Radius(i + 1), 0, 0, 16, 1, new(255, 255, 255));
        var skin = ball.Add<MeshRenderer>();
        (skin.mesh, skin.shared) = (shapes.Mesh(), [new Material("Hv/Player")]);
        skin.shared[0].Set("_MainTex", new Texture2D(1, 1, [250, 250, 250, 255]));
        Men = [.. Enumerable.Range(0, 25).Select(_ => Assets.Load<SceneObject>("Assets/Models/player2021/Team_1")!.Clone(root).Get<PlayerBoneHolder>()!)];
        (Home, Away) = (Team(home), Team(away));
    }

    public PlayerBoneHolder[] Men { get; }
    public TeamsData Home { get; }
    public TeamsData Away { get; }
    public (int Home, int Away) Kits { get; private set; }

    public void Dress()
    {
        HairTextureAtlas.Instance.ClearCache();
        Kits = TeamAvatarHelper.FixHomeAwayClothColor([Home.id, Home.id + 1000], [Away.id + 1000, Away.id]);
        TeamAvatarHelper.Apply(Models(0, 11), Kits.Home, Home.Players, hairAtlas: true);
        TeamAvatarHelper.Apply(Models(11, 11), Kits.Away, Away.Players, hairAtlas: true);
        TeamAvatarHelper.ApplyOfficials(Men[22..], Kits.Home, Kits.Away);
        Show(near: false);
    }

    public void End() => root.Destroy();

    public void Show(bool near)
    {
        foreach (var man in Men) man.Get<PlayerRender>()!.SwitchLod(near);
    }

    public void Pose(FrameDetail frame)
    {
        Pose(Men.AsSpan(0, 22), frame.GetPlayerPosBytes(), frame.GetPlayerRotationBytes());
        Pose(Men.AsSpan(22), frame.GetOfficialPosBytes(), frame.GetOfficialRotationBytes());
        ball.Transform.LocalPosition = Ball(frame);
    }

    public static Vector3 Ball(FrameDetail frame) => new Vector3(frame.GetBallPosRotationBytes()).ToScene();

    public void Look(Vector3 from, Vector3 to, float fov)
    {
        camera.Transform.Position = from;
        camera.Transform.LookAt(to);
        camera.fov = fov;
    }

    private static void Pose(Span<PlayerBoneHolder> men, ReadOnlySpan<float> positions, ReadOnlySpan<float> rotations)
    {
        var places = MemoryMarshal.Cast<float, Vector3>(positions);
        var turns = MemoryMarshal.Cast<float, Quaternion>(rotations);
        for (var i = 0; i < Math.Min(men.Length, places.Length); i++)
        {
            for (var bone = 0; bone < Bones; bone++) men[i].ApplyRotationOffset(bone, turns[i * Bones + bone].ToScene());
            men[i].ApplyPositionOffset(places[i].ToScene(), 1);
            men[i].EnsureOnTheGround();
        }
    }

    private static Vector3 At(int ring) => new(0, -.11f * MathF.Cos(ring * MathF.PI / 8), 0);
    private static float Radius(int ring) => .11f * MathF.Sin(ring * MathF.PI / 8) / .55f;
    private SceneObject[] Models(int from, int count) => [.. Men.Skip(from).Take(count).Select(static man => man.Owner)];
    private static TeamsData Team(int id) => FriendlyMatchManager.Instance.TeamDataManager.GetTeamDataById(id)!;

    private void Shine(Vector3 towards, Color color)
    {
        var light = new SceneObject("light", root).Add<Light>();
        light.Transform.Forward = -towards;
        light.color = color;
    }
}
