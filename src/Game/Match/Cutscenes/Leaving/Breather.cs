/*
 * Plays one resting clip before nextState. The clip is drawn by the man's place from the deck that
 * the Director holds, not from a new one out of Ways.
 */
namespace HV;

/// <summary>A tired man's moment of rest after the whistle.</summary>
internal sealed class Breather(string name, TimelinePlayerControler owner, string nextState)
    : TimelineAnimationGroupState(name, owner, nextState, owner.Director.Breathers.Ways, PartPlayed, TransitioningFromAI: true)
{
    private const float PartPlayed = .85f;

    public static Deck Ways() => new("rest_knees", "rest_brow", "rest_shirt", "rest_clap", "rest_sky");

    protected override string Choose() => Director.Breathers.Draw(Owner.Place, Luck);
}
