/*
 * Sets up the voice and ties it to the match. Awake makes the source that the lines are played on;
 * from then on changes of the match state drive the talk during the walk-out, UpdateFrame the
 * mentions of the score, and Update the room made in the crowd's noise.
 */
using EngineMessages;

namespace HV;

/// <summary>Comments on the match in the language of the user's choice.</summary>
public sealed partial class Commentator : MatchListener
{
    private AudioSource audioSource = null!;

    // the welcome may come before the match is created
    protected override void Awake()
    {
        audioSource = new SceneObject("CommentatorSource", Owner).Add<AudioSource>();
        audioSource.Gain = Nearness;
    }

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        SoundEffect.Instance.OnSoundSwitchChange += OnSwitch;
        match.StateChangeEvent += (_, state) => FollowWalkOut(match.Fixture, state);
    }

    public override void OnMatchStart(IMatch match) => Say(CommentaryID.vfx_hello_welcome_01, 5);

    public override void UpdateFrame(FrameDetail frame, float lerp_t, IMatch match) => MentionScore((long)frame.MatchTime, match.Socres);

    public override void OnMatchDestroy(IMatch match)
    {
        SoundEffect.Instance.OnSoundSwitchChange -= OnSwitch;
        // Zero is what LowerCrowd settles on in silence; a match left in mid-line could otherwise
        // leave the crowd turned down.
        SoundEffect.Instance.MakeRoom(0);
    }

    protected override void Update() => LowerCrowd();

    public void PlayGoalComments() => Say(CommentaryID.vfx_goal_comments_01, 4);

    private void OnSwitch(bool on)
    {
        if (!on) audioSource.Stop();
    }
}
