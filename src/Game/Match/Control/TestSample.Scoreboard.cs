namespace HV;

public sealed partial class TestSample
{
    private const float BadgeSeconds = .5f;

    public SceneObject uiCanvas = null!;
    public Label textTime = null!, leftTeam = null!, rightTeam = null!, score = null!;

    /// <summary>Its label tells the minutes that are added to a period.</summary>
    public CanvasGroup stoppageTime = null!;

    private readonly char[] timeString = new char[7];

    /// <summary>Minutes of three places and seconds, such as " 45:07", and a NUL that labels leave out.</summary>
    public string GetTimeString(int minute, int second)
    {
        timeString[0] = minute < 100 ? ' ' : (char)('0' + minute / 100 % 10);
        timeString[1] = (char)('0' + minute / 10 % 10);
        timeString[2] = (char)('0' + minute % 10);
        timeString[3] = ':';
        timeString[4] = (char)('0' + second / 10 % 10);
        timeString[5] = (char)('0' + second % 10);
        return new string(timeString);
    }

    public void UpdateScoreboard()
    {
        var match = matchData!;
        score.text = $"{Socres[0]} - {Socres[1]}";
        ShowTeam(leftTeam, match.homeTeam, isHome: true);
        ShowTeam(rightTeam, match.awayTeam, isHome: false);
    }

    public void HideSocreBoard() => score.Owner.Parent!.SetActive(false);

    public void ShowStoppageTime(int minutes)
    {
        stoppageTime.alpha = 0;
        stoppageTime.Owner.SetActive(true);
        stoppageTime.Owner.GetInChildren<Label>()!.text = minutes > 9 ? $"+{minutes}" : $"+0{minutes}";
        Tween.To(a => stoppageTime.alpha = a, 0, 1, BadgeSeconds).Bind(stoppageTime);
    }

    private static void ShowTeam(Label name, TeamsData team, bool isHome)
    {
        name.text = team.TeamNameAbbr.Value;
        var bound = name.Owner.Find("flagBound")!;
        var opponent = isHome ? matchData!.awayId : matchData!.homeId;
        TeamAvatarHelper.MakeTeamLogo(bound.Find("flag")!.Get<Image>()!, team, isHome, bound.Rect.Rect, opponent, matchData);
    }

    private void ShowTime(int seconds)
    {
        if (seconds != matchElapsedTime) WriteTime(seconds);
    }

    private void WriteTime(int seconds)
    {
        matchElapsedTime = seconds;
        textTime.text = GetTimeString(seconds / 60, seconds % 60);
    }
}
