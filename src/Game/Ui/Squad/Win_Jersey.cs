using Schema.Rules;

namespace HV;

/// <summary>Which kit a team wears at home and which away, on a page each.</summary>
public sealed class Win_Jersey : WindowBase
{
    private const int HomePage = 0, AwayPage = 1;

    /// <summary>Its first child is copied as needed.</summary>
    public SceneObject list = null!;

    public StringID title = null!;

    private int[] homeJerseys = [], awayJerseys = [];
    private TeamsData Team = null!;
    private int currentPage;

    public Win_Jersey Fill(TeamsData team)
    {
        homeJerseys = [KitIds.Home(team.id), KitIds.Away(team.id)];
        awayJerseys = [KitIds.Away(team.id), KitIds.Home(team.id)];
        Team = team;
        updatePage(0);
        return this;
    }

    public void updatePage(int offset)
    {
        currentPage = (currentPage + offset) switch { < HomePage => AwayPage, > AwayPage => HomePage, var page => page };
        var isHome = currentPage == HomePage;
        title.SetString(isHome ? "home" : "away");
        updateList(isHome ? homeJerseys : awayJerseys, Team, isHome);
    }

    public void updateList(IReadOnlyList<int> datas, TeamsData team, bool isHome)
    {
        // all rows are made before one holds a kit, which its copies would get too
        List<JerseyChoice> rows = [.. datas.Select((_, i) => Util.getListItem(list, i).Get<JerseyChoice>()!)];
        foreach (var (row, kit) in rows.Zip(datas))
            row.Fill(kit, team, isChosen: kit == (isHome ? team.HomeJersey : team.AwayJersey), () =>
            {
                if (isHome) team.HomeJersey = kit;
                else team.AwayJersey = kit;
            });
    }

    public void CloseWindow() => Close();
}
