namespace HV;

/// <summary>A match of the bracket.</summary>
public sealed class BracketSlot : Component
{
    public BracketSide home = null!, away = null!;

    /// <summary>Mark the winner of a match from which no line leads on.</summary>
    public SceneObject? homeWon, awayWon;

    /// <param name="match">Null while it is not drawn.</param>
    public void Show(CupMatchBase? match)
    {
        if (match == null)
        {
            home.ShowEmpty();
            away.ShowEmpty();
            return;
        }
        home.Show(match.homeTeam, match);
        away.Show(match.awayTeam, match);
        homeWon?.SetActive(match.GetWinner() == match.homeTeam);
        awayWon?.SetActive(match.GetWinner() == match.awayTeam);
    }
}
