/*
 * Plays one celebration clip for the scorer and then goes on to NextState. The base class is given
 * the clips of both sexes, because the owner's sex is looked at only in Choose, which narrows them
 * to the common ones and his or her own.
 */
namespace HV;

/// <summary>One of the ways in which a man or a woman celebrates a goal.</summary>
internal sealed class NormalCelebrationState(string name, TimelinePlayerControler owner, string NextState)
    : TimelineAnimationGroupState(name, owner, NextState, All, PartPlayed, blend: Blend)
{
    public const string NoDebugAnim = "None";

    private const float PartPlayed = .96f, Blend = .17f;

    private static readonly string[] Common = ["celebration_jump_punch", "celebration_quenbrook", "celebration_sorvilla", "celebration_sorvilla_shrug"];
    private static readonly string[] Female = ["cele_kiss_female", "cele_dance_female", "cele_raisehands_female", "cele_drink_female"];

    private static readonly string[] Male =
        ["cele_archery_female", "celebration_dremont_peace", "celebration_slide", "celebration_pelquist", "celebration_varnage"];

    static NormalCelebrationState() => Loop.OnReset(static () => debugAnim = NoDebugAnim);

    /// <summary>For developers: the clip that every scorer plays who has it.</summary>
    public static string debugAnim { get; set; } = NoDebugAnim;

    public static IReadOnlyList<string> All => [.. Common, .. Female, .. Male];

    public static IReadOnlyList<string> ClipsFor(bool female) => [.. Common, .. female ? Female : Male];

    protected override string Choose()
    {
        var clips = ClipsFor(Owner.InGamePlayer!.clubPlayer.IsFemale);
        // "None" is in no list, so it leads to a random pick. A debug clip of the other sex does
        // too: with "celebration_slide" set, a woman still gets one of her eight clips.
        return clips.Contains(debugAnim) ? debugAnim : Luck.Pick(clips);
    }
}
