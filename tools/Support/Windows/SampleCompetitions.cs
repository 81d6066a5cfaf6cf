using Support.Competitions;

namespace Support.Windows;

/// <summary>Real cups and careers at the point where a window is to show them. Asked again, a career is the same.</summary>
public static class SampleCompetitions
{
    public const string WorldCup = "worldCup", NationsCup = "Europe_Nations", WomensCup = "worldCup_W", TwoLeggedCup = "Europe_Champions";

    /// <summary>The rounds of a standalone cup: three in the groups, then four.</summary>
    public const int GroupRounds = 3, AllRounds = 7;

    /// <summary>A standalone cup without a team for the user.</summary>
    public static FACup NewCup(string type)
    {
        var cup = Cups.Begin(type);
        cup.ResetCup();
        return cup;
    }

    /// <summary>The lowest level of a career, whether it is begun or not.</summary>
    public static FixtureListData Level(bool isMaster, int index)
    {
        var all = RegionalLeagueManager.Instance;
        var career = (isMaster ? all.MasterLeagueLoader : all.SimpleLeagueLoader).All[index];
        career.CheckInitialize();
        return career.GetFixtureListDatas()[0];
    }

    /// <summary>The user's level in a career, which is begun and played so far unless it was before.</summary>
    public static FixtureListData Begun(bool isMaster, int index = 0, int matches = 0)
    {
        var career = Level(isMaster, index).seasonInfo;
        if (career.UserTeamId < 1) career = isMaster ? Careers.Master(index, matches) : Careers.Club(index, matches);
        return career.Calendar();
    }

    /// <summary>The league of a career after some weeks.</summary>
    public static League League() => Begun(isMaster: false, index: 1, matches: 9).league;
}
