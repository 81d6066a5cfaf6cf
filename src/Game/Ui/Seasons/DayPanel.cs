/*
 * Shows a hub's chosen day in one of three states: fixture, trophy or day off. Show picks between
 * the first two by whether the user has won the competition, and ShowDayOff sets the third. Each
 * call switches all three parts, so the states can follow one another in any order. The trophy
 * picture is remembered by its key and requested again only when the key changes.
 */
namespace HV;

/// <summary>The day that a hub shows in large: its fixture, or the trophy when that fixture has won it.</summary>
public sealed class DayPanel : Component
{
    public SceneObject matchinfo = null!, champion = null!;
    public Label competition = null!, stage = null!, vs = null!, score = null!, cupName = null!;
    public ShootOutLine shootOut = null!;
    public DaySide home = null!, away = null!;
    public RawImage cup = null!;
    public StringID won = null!;

    /// <summary>Only a hub that shows days without a fixture has it.</summary>
    public SceneObject? offDay;

    /// <summary>
    /// Key of the trophy last asked for; null until the first one.
    /// </summary>
    private string? trophy;

    public void Show(Schedule day, CupMatchBase match, string when)
    {
        var mgr = match.MatchManager;
        // A cup counts when it is an FACup with IsWonByUser set; any other kind of manager gives
        // false.
        var isChampion = mgr is League league ? league.IsChampion() : mgr is FACup { IsWonByUser: true };
        offDay?.SetActive(false);
        matchinfo.SetActive(!isChampion);
        champion.SetActive(isChampion);
        ChangeGraphicColor(CompetitionLook.ColorOf(mgr));
        competition.text = cupName.text = mgr.Name;
        stage.text = when;
        won.SetString(mgr is League ? "champion" : "cup_winner");
        if (isChampion) ShowTrophy(CompetitionLook.TrophyOf(mgr));
        UpdateTeamsInfo(match, home, away);
        vs.Owner.SetActive(!match.isFinished);
        // The short time of the device's culture, such as 20:30. It shows until the match is
        // finished, then the score takes its place.
        vs.text = day.Date.ToString("t", Device.DateCulture);
        score.Owner.SetActive(match.isFinished);
        score.text = ShootOutLine.ScoreBefore(match, " - ");
        shootOut.Show(match);
    }

    /// <summary>
    /// Needs a hub that has offDay. Teams, score and trophy keep their former values until the next
    /// Show.
    /// </summary>
    public void ShowDayOff(League league)
    {
        offDay!.SetActive(true);
        matchinfo.SetActive(false);
        champion.SetActive(false);
        ChangeGraphicColor(CompetitionLook.ColorOf(league));
        competition.text = league.Name;
        stage.text = "";
    }

    public void ChangeGraphicColor(int type)
    {
        foreach (var part in Owner.GetAll<ChangeUIColorByCompetition>()) part.ChangeColor(type);
    }

    /// <summary>
    /// Each side also gets the id of the team it faces.
    /// </summary>
    public static void UpdateTeamsInfo(CupMatchBase match, DaySide UI_home, DaySide UI_away)
    {
        UI_home.Show(match.homeTeam, isHome: true, match.awayId);
        UI_away.Show(match.awayTeam, isHome: false, match.homeId);
    }

    private void ShowTrophy(string wanted)
    {
        if (trophy == wanted) return;
        trophy = wanted;
        // Hidden first, so that the former trophy isn't seen under the new competition's name.
        cup.Enabled = false;
        // The check compares the field at the time it is called, so it turns false once another
        // trophy has been asked for.
        TrophySlot.ShowPicture(cup, wanted, () => trophy == wanted);
    }
}
