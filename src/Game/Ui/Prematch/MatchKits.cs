namespace HV;

/// <summary>Which kits two teams wear in a fixture.</summary>
public static class MatchKits
{
    /// <summary>
    /// Gives kits to the sides that have none yet: in an interrupted match those worn so far.
    /// Otherwise a side that has one keeps it, unless the two would be hard to tell apart.
    /// </summary>
    public static void Choose(CupMatchBase match)
    {
        if (match.HomeJersey != 0 && match.AwayJersey != 0) return;
        if (match.HasMatchSnapshot)
        {
            var worn = match.MatchSnapshot.ClientSnapshot;
            (match.HomeJersey, match.AwayJersey) = (worn.HomeJersey, worn.AwayJersey);
            return;
        }
        var (home, away) = (match.homeTeam, match.awayTeam);
        (match.HomeJersey, match.AwayJersey) = TeamAvatarHelper.FixTeamMyOppClothColor(
            match.HomeJersey != 0 ? [match.HomeJersey, Other(home, match.HomeJersey)] : [home.HomeJersey, home.AwayJersey],
            match.AwayJersey != 0 ? [match.AwayJersey, Other(away, match.AwayJersey)] : [away.AwayJersey, away.HomeJersey]);
    }

    /// <summary>The user changes a side's kit. The other side makes way when the two would be hard to tell apart.</summary>
    public static void Change(CupMatchBase match, bool isHome)
    {
        var (home, away) = (match.HomeJersey, match.AwayJersey);
        var (otherHome, otherAway) = (Other(match.homeTeam, home), Other(match.awayTeam, away));
        (match.HomeJersey, match.AwayJersey) = isHome
            ? (otherHome, TeamAvatarHelper.FixOppClothColor(otherHome, away, otherAway))
            : (TeamAvatarHelper.FixOppClothColor(otherAway, home, otherHome), otherAway);
    }

    /// <summary>The kit that a team could wear in place of this one.</summary>
    public static int Other(TeamsData team, int jersey) => jersey == team.HomeJersey ? team.AwayJersey : team.HomeJersey;

    public static string NameOf(TeamsData team, int jersey) => jersey == team.HomeJersey ? "home_jersey" : "away_jersey";
}
