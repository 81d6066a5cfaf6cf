namespace HV;

/// <summary>The match clock, and the board that shows it with the teams and their score.</summary>
internal sealed class Scoreboard(TestSample match)
{
    private const float BadgeSeconds = .5f;

    private readonly char[] timeString = new char[7];

    /// <summary>Whole seconds of match time.</summary>
    public int Seconds
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            match.textTime.text = GetTimeString(value / 60, value % 60);
        }
    }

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

    public void Show(CupMatchBase fixture, int[] score)
    {
        match.score.text = $"{score[0]} - {score[1]}";
        ShowTeam(match.leftTeam, fixture, isHome: true);
        ShowTeam(match.rightTeam, fixture, isHome: false);
    }

    public void Hide() => match.score.Owner.Parent!.SetActive(false);

    public void ShowStoppageTime(int minutes)
    {
        var badge = match.stoppageTime;
        badge.alpha = 0;
        badge.Owner.SetActive(true);
        badge.Owner.GetInChildren<Label>()!.text = minutes > 9 ? $"+{minutes}" : $"+0{minutes}";
        Tween.To(a => badge.alpha = a, 0, 1, BadgeSeconds).Bind(badge);
    }

    private static void ShowTeam(Label name, CupMatchBase fixture, bool isHome)
    {
        var team = isHome ? fixture.homeTeam : fixture.awayTeam;
        name.text = team.TeamNameAbbr.Value;
        var bound = name.Owner.Find("flagBound")!;
        var opponent = isHome ? fixture.awayId : fixture.homeId;
        TeamAvatarHelper.MakeTeamLogo(bound.Find("flag")!.Get<Image>()!, team, isHome, bound.Rect.Rect, opponent, fixture);
    }
}
