namespace Support.Windows;

/// <summary>The room after some good years. It is made at once here, where the game loads its scene over some frames.</summary>
internal sealed class TrophyRoomSample : IWindowSample
{
    public string Window => WindowID.Win_TrophyRoom;
    public string[] Tabs => ["clubCupTg", "nationalCupTg", "playerTg"];

    public WindowBase Open()
    {
        var leagues = GameData.GetCompetitions(GameData.CompetitionType.LEAGUE);
        foreach (var (league, club, year) in ((int, int, int)[])[(0, 0, 2028), (1, 3, 2029), (0, 0, 2030), (0, 0, 2031), (1, 0, 2028), (3, 1, 2030)])
            HonorArchive.Record(leagues[league], LeagueManager.Instance.GetLeagueProtoByName(leagues[league])!.teams[club], year.ToString());
        var room = ResourcesManager.Instance.LoadPrefab("Assets/Scenes/TrophyRoom/Room")!.Clone(null);
        Win_TrophyRoom.BackAction = room.Destroy;
        return Win_TrophyRoom.instance!;
    }

    public void Close(WindowBase window) => ((Win_TrophyRoom)window).CloseWindow();
}
