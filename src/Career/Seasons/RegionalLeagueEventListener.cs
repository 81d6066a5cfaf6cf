namespace HV;

/// <summary>Hears what happens in a career. Every event goes to all listeners, in the order in which they were added.</summary>
public interface RegionalLeagueEventListener
{
    /// <summary>The career has built its levels: at its first use after a start, and again after it was deleted. It may have no club.</summary>
    void OnInitialize() { }

    /// <summary>The user has begun the career with a club.</summary>
    void OnChooseTeam() { }

    /// <summary>Follows <see cref="OnMatchFinish"/> once all listeners have heard that.</summary>
    void OnUpdateRound() { }

    /// <summary>The new season stands.</summary>
    void OnUpdateSeason() { }

    /// <summary>The season is over and its titles are recorded; tables and levels are still the old ones.</summary>
    void OnFinishSeason() { }

    /// <summary>The career was deleted.</summary>
    void OnRest() { }

    /// <summary>The user's match is over, and the rest of its round is played.</summary>
    void OnMatchFinish(CupMatchBase match) { }
}
