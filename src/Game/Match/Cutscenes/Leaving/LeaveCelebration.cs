/*
 * Plays one of seven happy clips, blending from the match's pose, and then goes on to nextState.
 * The choice is left to the base class.
 */
namespace HV;

/// <summary>A winner's joy at the final whistle.</summary>
internal sealed class LeaveCelebration(string name, TimelinePlayerControler owner, string nextState)
    : TimelineAnimationGroupState(name, owner, nextState, Clips, TransitioningFromAI: true)
{
    private static readonly string[] Clips =
    [
        "celebration_happy1", "celebration_happy2", "celebration_happy3", "celebration_happy4",
        "match_win_stand_happy", "match_win_stand_happy2", "match_win_stand_happy3",
    ];
}
