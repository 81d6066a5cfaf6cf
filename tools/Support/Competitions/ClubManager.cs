namespace Support.Competitions;

/// <summary>Runs a master league's club in place of the user, without any video. This one is idle: he signs nobody.</summary>
public class ClubManager
{
    /// <summary>The user's goals and his opponent's in every match; simulated without.</summary>
    public virtual (int User, int Opponent)? Score => null;

    public static ClubManager Named(string name) => name switch
    {
        "idle" => new ClubManager(),
        "careful" => new CarefulManager(),
        "reckless" => new RecklessManager(),
        _ => throw new ArgumentException($"There is no manager {name}, only idle, careful and reckless."),
    };

    /// <summary>Pays the wages, then the season's bonus.</summary>
    public static void PayDay(RegionalLeague career)
    {
        career.financialManager?.PaySalary();
        career.financialManager?.CheckSeasonBonus();
    }

    /// <summary>Plays what is left of the season and its pay day, but doesn't change it.</summary>
    public void PlaySeason(RegionalLeague career)
    {
        do
        {
            if (career.Today().isFinished) continue;
            BeforeMatch(career);
            career.PlayToday(Score);
        }
        while (career.NextDay());
        PayDay(career);
    }

    /// <summary>What he does in the hub on a match day.</summary>
    public void BeforeMatch(RegionalLeague career)
    {
        if (career.ScoutManager is not { } scout) return;
        scout.CheckFreeRefresh();
        Trade(career, scout.GetCurrentPlayers().FindAll(offer => scout.CheckSignable(offer.Fee) == GeneralScoutManager.Error.None));
    }

    /// <param name="offers">Those that the game would let him sign.</param>
    protected virtual void Trade(RegionalLeague career, List<(ClubPlayer Player, int Fee)> offers) { }
}
