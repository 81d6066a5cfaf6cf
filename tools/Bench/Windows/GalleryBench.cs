using Common;
using HV;
using Support.Windows;

namespace Bench.Windows;

/// <summary>
/// Saves a picture of the pieces of career windows, filled with real teams and players. ID is GalleryCards, GalleryTables or GalleryRows.
/// <see cref="WindowOptions"/>
/// </summary>
internal sealed class GalleryBench : IBenchmark
{
    private const string Templates = "Assets/GameData/UI/Windows/";

    public string Name => "gallery";

    public void Run(string[] args)
    {
        var options = WindowOptions.Parse(args);
        using var host = options.StartGame();
        FriendlyMatchManager.Instance.CreateDefaultCup();
        var gallery = ResourcesManager.Instance.LoadPrefab(Templates + options.Window)!.Clone(ViewManager.Instance.WinRoot);
        Action<SceneObject> fill = options.Window switch { "GalleryCards" => FillCards, "GalleryTables" => FillTables, _ => FillRows };
        fill(gallery);
        host.Run(options.Frames);
        foreach (var step in options.Steps)
        {
            host.Click(step);
            host.Run(options.Frames);
        }
        host.Shot(options.File);
        while (host.Errors.Count > 0) host.Expect(host.Errors[0]);
    }

    private static void FillCards(SceneObject gallery)
    {
        var match = FriendlyMatchManager.Instance.GetNextMatch()!;
        List<ClubPlayer> starters = [.. match.homeTeam.Players.Take(11), .. match.awayTeam.Players.Take(11)];
        var clubs = FriendlyMatchManager.Instance.TeamDataManager.AllTeamDatas.Where(static team => team.id >= TeamDataManager.FirstClub);
        var weakest = clubs.MinBy(static team => team.Ability)!;
        starters.AddRange(weakest.Players.Take(6));
        starters[1].YellowCard = starters[2].RedCard = 1;
        starters[3].staminaConsumption = starters[3].stamina * 4 / 5;
        starters[4].OnInjury(ClubPlayer.InjuryType.Slight, new SampleLeague([match.homeTeam, match.awayTeam]));
        Fill(gallery.Find("pitch")!, starters, isStarter: true);
        var women = FriendlyMatchManager.Instance.TeamDataManager.AllTeamDatas.First(static team => team.IsFemale);
        var others = weakest.Players.Skip(11).Take(8).Concat(starters.Take(5)).Concat(women.Players.Take(15));
        Fill(gallery.Find("bench")!, [.. match.homeTeam.Players.Skip(11), .. others], isStarter: false);
        gallery.Find("bench")!.Children[1].Get<GUIPlayer>()!.SetMaskVisable(true);
    }

    private static void Fill(SceneObject list, List<ClubPlayer> players, bool isStarter)
    {
        for (var i = 0; i < players.Count; i++) Util.getListItem(list, i).Get<GUIPlayer>()!.UpdateUI(players[i], isStarter, isMyTeam: true);
    }

    private static void FillTables(SceneObject gallery)
    {
        var clubs = Clubs();
        var league = new SampleLeague(clubs);
        gallery.Get<MasterLeagueThemeHelper>()!.SetTheme(false);
        gallery.GetInChildren<ChangeUIColorByCompetition>()!.ChangeColor(0);
        var board = gallery.GetInChildren<GUIPointStatisticsBoard>()!;
        board.Show(league.Table(), league.UserTeamData, league);
        // the sample is no real league, so its marks are set here
        for (var i = 0; i < clubs.Count; i++)
        {
            board.list.Children[i].Find("teamInfo/promotionMark")!.SetActive(i < 4);
            board.list.Children[i].Find("teamInfo/relegationMark")!.SetActive(i >= 15);
        }
        gallery.GetInChildren<GUILeagueRound>()!.Show(league, league.Round);
        for (var i = 0; i < 9; i++)
            Util.getListItem(gallery.Find("icons")!, i).Get<GUITeamIcon>()!.Fill(i < 5 ? clubs[i] : league.TeamDataManager.AllTeamDatas[i * 7], true, -1);
    }

    private static void FillRows(SceneObject gallery)
    {
        var league = new SampleLeague(Clubs());
        gallery.Get<MasterLeagueThemeHelper>()!.SetTheme(true);
        var list = gallery.Find("short/rows/viewport/content")!;
        foreach (var (i, entry) in league.Table().Index())
        {
            var (row, team) = (Util.getListItem(list, i), league.TeamDataManager.GetTeamDataById(entry.teamId)!);
            row.Get<GUICommonListItem>()!.Select(team == league.UserTeamData);
            var item = row.Get<GUISeasonTableItem>()!;
            (item.Rank.text, item.Name.text, item.Point.text) = ($"{i + 1}", team.RealName, $"{entry.score}");
            TeamAvatarHelper.MakeTeamLogo(item.Flag, team, true, new RectF(0, 0, 34, 34));
        }
        var legs = league.GetMatchByRound(league.Round);
        legs.AddRange(legs.Take(3).Select(league.SecondLeg).ToArray());
        foreach (var matches in gallery.GetAll<GUIMatchList>()) matches.Show([.. legs.Skip(6)]);
    }

    private static List<TeamsData> Clubs() => [.. FriendlyMatchManager.Instance.TeamDataManager.GetTeamsByNation("England", TeamType.Club).Take(18)];
}
