using Football;
using Schema.Rules;

namespace HV;

/// <summary>The best player of the user's team stands beside the menu, in his kit, breathing and looking around.</summary>
public sealed class MenuPlayer : Component
{
    private const string Model = "Assets/Models/player2021/Team_1";

    // the menu is there first; painting his clothes takes a moment
    private const float DelaySeconds = .3f, StepSeconds = .01f;

    /// <summary>What he looks at, in his own axes: ahead, aside, up. It lies where the viewer is.</summary>
    private static readonly Vector3 Ball = new(10, 1, 1.7f);

    /// <summary>Canvas units for a metre, and the turn away from the viewer in degrees.</summary>
    public float scale = 640, turn = 22;

    private readonly BodyPoser poser = new(1);
    private readonly BodyState[] body = [new() { Height = 1.8f }];
    private readonly Vector3[] position = new Vector3[1];
    private readonly Quaternion[] turns = new Quaternion[BodyPoser.BoneCount];
    private PlayerBoneHolder? man;
    private TeamsData? next;
    private int shown = -1;
    private float wait = DelaySeconds, time;

    /// <summary>Shows the player of another team.</summary>
    public void Show(TeamsData team)
    {
        if (team.id == shown) return;
        shown = team.id;
        next = team;
    }

    protected override void Update()
    {
        if (next is { } team && (wait -= Clock.Delta) <= 0)
        {
            next = null;
            Dress(team);
        }
        if (man != null) Breathe(man);
    }

    private void Breathe(PlayerBoneHolder man)
    {
        for (time += Clock.Delta; time >= StepSeconds; time -= StepSeconds) poser.Step(body, Ball, position, turns);
        for (var bone = 0; bone < turns.Length; bone++) man.ApplyRotationOffset(bone, turns[bone].ToScene());
    }

    private void Dress(TeamsData team)
    {
        if (team.Players.Where(static p => p.roleInTeam != UIRole.GK).MaxBy(static p => p.Rating()) is not { } star) return;
        man ??= Stand();
        if (man == null) return;
        TeamAvatarHelper.ApplyHD([man.Owner], team.HomeJersey, [star], hairAtlas: false);
        var render = man.Get<PlayerRender>()!;
        render.SwitchLod(high: true);
        render.ShowHairs(true);
    }

    private PlayerBoneHolder? Stand()
    {
        if (ResourcesManager.Instance.LoadPrefab(Model) is not { } template) return null;
        // the model's own size follows the player's height
        var place = new SceneObject("place", Owner);
        place.Transform.LocalScale = new Vector3(scale);
        // the bones learn their rest unturned
        var model = template.Clone(place);
        place.Transform.LocalEuler = new Vector3(0, 90 + turn, 0);
        return model.Get<PlayerBoneHolder>();
    }
}
