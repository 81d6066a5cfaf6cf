/*
 * Checks two ways in which a figure comes to its pose: a bare rig copies the joints of a template
 * skeleton, and an animator starts its clip partway through. A headless host is made for each
 * test, and the constructor registers the bone holder's assembly with Template before either runs.
 */
using Schema;

namespace Game.Tests.Match.Cutscenes;

public sealed class PosingTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();

    public PosingTests() => Template.Use(typeof(PlayerBoneHolder).Assembly);

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_bare_rig_takes_the_pose_of_a_skeleton_with_the_engines_names_and_learns_its_bones()
    {
        var skeleton = new SceneObject("skeleton");
        string[] joints = [.. Rig.Bones.Skip(1).Select(static bone => bone.Name), "Bip01", "Bip01 L Clavicle", "Bip01 R Clavicle", "ball_anchor"];
        // Each joint is turned by five times its own index, so a rotation that lands on the wrong
        // bone shows up in the comparison below.
        foreach (var (number, joint) in joints.Index()) new SceneObject(joint, skeleton).Transform.LocalRotation = Ground.Yaw(5 * number);
        var man = new SceneObject("man");
        // A node is hung under a parent found among those already made, so Rig.Nodes must list
        // parents before their children.
        foreach (var node in Rig.Nodes) _ = new SceneObject(node.Name, node.Parent == "" ? man : man.FindDeep(node.Parent)!);

        var poser = man.Add<PlayerPoser>();
        poser.template = skeleton;
        poser.Refresh();

        var body = man.Get<PlayerBoneHolder>()!.body;
        Assert.Equal(["man", .. Rig.Bones.Skip(1).Select(static bone => bone.Node)], body.Select(static bone => bone.Owner.Name));
        Assert.All(body.Skip(1).Index(), static bone => Assert.Equal(Ground.Yaw(5 * bone.Index), bone.Item.LocalRotation));
        // The anchor is the last of the joints, hence the turn of the last index.
        Assert.Equal(Ground.Yaw(5 * (joints.Length - 1)), man.FindDeep("Bip01 R Hand")!.Find("ball_anchor")!.Transform.LocalRotation);
    }

    [Fact]
    public void A_figure_begins_its_clip_where_it_is_told()
    {
        var man = Assets.Load<SceneObject>("Assets/Models/player2021/Team_1")!.Clone();
        var animator = man.Get<Animator>()!;
        animator.Enabled = true;
        man.Add(new AnimatorPlayTime { normalizedTime = .5f });
        // A single frame of a millisecond hardly moves the clip, so it must still be within .01 of
        // the half.
        host.Run(1, .001f);
        Assert.Equal(.5f, animator.Current().Normalized, .01f);
    }
}
