using Football;

namespace HV;

/// <summary>A player who stands in a window, in his kit, breathing and looking around.</summary>
public sealed class StandingPlayer : Component
{
    private const string Model = "Assets/Models/player2021/Team_1";
    private const float StepSeconds = .01f, FadeOutSeconds = .1f, FadeInSeconds = .25f;

    /// <summary>How much smaller he is while he can't be seen.</summary>
    private const float StepBack = .06f;

    // two men who stand side by side must not move together
    private const int LongestLead = 800;

    /// <summary>What he looks at, in his own axes: the viewer, not quite straight.</summary>
    private static readonly Vector3 Gaze = new(10, 0, 1.4f);

    /// <summary>Canvas units for a metre, and the turn away from the viewer in degrees.</summary>
    public float scale = 425, turn;

    /// <summary>Metres that he stands behind others whom he meets in the picture.</summary>
    public float back;

    /// <summary>What he does while he stands there.</summary>
    public BodyAction action;

    private readonly BodyPoser poser = new(1);
    private readonly BodyState[] body = [new() { Height = 1.8f }];
    private readonly Vector3[] position = new Vector3[1];
    private readonly Quaternion[] turns = new Quaternion[BodyPoser.BoneCount];
    private CanvasGroup sight = null!;
    private PlayerBoneHolder? man;
    private SceneObject place = null!;
    private (ClubPlayer? Player, int Jersey) wanted, dressed;
    private float time;

    /// <summary>Who stands there, or is about to.</summary>
    public ClubPlayer? Player => wanted.Player;

    /// <summary>Whoever stands there gives way first; of several changes in a row only the last is painted.</summary>
    public void Dress(ClubPlayer player, int jersey) => wanted = (player, jersey);

    /// <summary>Begins at any moment of his standing.</summary>
    public void Restart() => Step(Rng.Shared.Range(0, LongestLead));

    protected override void Awake()
    {
        body[0].Action = action;
        sight = Owner.AddComponentNotExist<CanvasGroup>();
        sight.alpha = 0;
    }

    protected override void Update()
    {
        Change();
        time += Clock.Delta;
        var steps = (int)(time / StepSeconds);
        time -= steps * StepSeconds;
        Step(steps);
    }

    /// <summary>Nobody is seen while he changes his kit: he steps back for it and comes forward again.</summary>
    private void Change()
    {
        if (man != null) place.Transform.LocalScale = new Vector3(scale * (1 - StepBack * MathF.Pow(1 - sight.alpha, 2)));
        if (wanted != dressed)
        {
            sight.alpha = MathF.Max(0, sight.alpha - Clock.Unscaled / FadeOutSeconds);
            if (sight.alpha == 0) PutOn();
        }
        else if (man != null && PaintQueue.Idle) sight.alpha = MathF.Min(1, sight.alpha + Clock.Unscaled / FadeInSeconds);
    }

    private void PutOn()
    {
        dressed = wanted;
        if (man == null)
        {
            man = Stand();
            Restart();
        }
        if (man == null) return;
        TeamAvatarHelper.Apply([man.Owner], wanted.Jersey, [wanted.Player!], hairAtlas: false);
        man.Get<PlayerRender>()!.SwitchLod(high: true);
    }

    private void Step(int count)
    {
        if (man == null || count == 0) return;
        for (var i = 0; i < count; i++)
        {
            body[0].ActionStep++;
            poser.Step(body, Gaze, position, turns);
        }
        for (var bone = 0; bone < turns.Length; bone++) man.ApplyRotationOffset(bone, turns[bone].ToScene());
    }

    private PlayerBoneHolder? Stand()
    {
        if (ResourcesManager.Instance.LoadPrefab(Model) is not { } template) return null;
        // the model's own size follows the player's height
        place = new SceneObject("place", Owner);
        place.Transform.LocalScale = new Vector3(scale);
        place.Transform.LocalPosition = new Vector3(0, 0, back * scale);
        // the bones learn their rest unturned
        var model = template.Clone(place);
        place.Transform.LocalEuler = new Vector3(0, 90 + turn, 0);
        return model.Get<PlayerBoneHolder>();
    }
}
