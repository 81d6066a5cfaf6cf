using EngineMessages;

namespace HV;

/// <summary>The home crowd thanks its own men who leave, and boos the guests' changes.</summary>
internal static class Substitutes
{
    public static void Greet(IReadOnlyCollection<SwtichPlayer> changes, bool userIsHome)
    {
        var (home, away) = (changes.Any(static c => c.TeamId == 0), changes.Any(static c => c.TeamId == 1));
        if (!home && !away) return;
        SoundEffect.Instance.Play(home && (!away || userIsHome) ? SoundID.sfx_game_applause : SoundID.sfx_away_foul_boos);
    }
}
