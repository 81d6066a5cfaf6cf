namespace HV;

public interface CompetitionFinshListener
{
    /// <summary>The match just finished was the user's last in this competition. Comes before the career's other events.</summary>
    void OnCompetitionFinish(IMatchManager competition);
}
