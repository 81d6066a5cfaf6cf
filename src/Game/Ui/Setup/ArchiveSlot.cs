/*
 * Shows one saved competition with its team, round and time of play, or only the button for a new
 * one when there is none. Show may be called again with another save, as it sets the visibility of
 * both states each time.
 */
namespace HV;

/// <summary>A saved competition, or the place for a new one.</summary>
public sealed class ArchiveSlot : Component
{
    private const float ColourStrength = .45f;

    public Toggle toggle = null!;
    public Button empty = null!, btn_del = null!;
    public Image icon = null!;
    public Label matchName = null!, roundName = null!, teamName = null!, tm = null!, date = null!;
    public GUITeamIcon teamIcon = null!;
    public GUIRatingStar stars = null!;
    public CutRect colour = null!;
    public SceneObject returnToGame = null!;

    /// <param name="saved">Null empties the slot.</param>
    internal void Show(SavedCompetition? saved)
    {
        toggle.Owner.SetActive(saved != null);
        btn_del.Owner.SetActive(saved != null);
        empty.Owner.SetActive(saved == null);
        // An empty slot ends here, so saved is not null below.
        if (saved == null) return;
        CompetitionLook.ShowLogo(icon, saved.Logo);
        matchName.text = saved.Name;
        roundName.text = saved.Round;
        // Without a next match the pattern fails and the mark stays hidden.
        returnToGame.SetActive(saved.Next is { IsInProgress: true });
        teamIcon.Fill(saved.Team, isHome: true, opp: -1);
        teamName.text = saved.Team.RealName;
        stars.Init(saved.Team);
        CompetitionLook.ShowColour(colour, saved.Team, ColourStrength);
        // one day that the user's calendar doesn't have must not cost him the whole list
        var last = (Device.DateCulture.DateTimeFormat.Calendar.MaxSupportedDateTime - Utils.epochTime).Ticks / TimeSpan.TicksPerSecond;
        // Seconds since the epoch. 0 shows the present time, a negative value counts as 0, and one
        // beyond the calendar's end becomes its last whole second.
        var played = saved.RecordTime == 0 ? Clock.Local() : Utils.epochTime.AddSeconds(Math.Clamp(saved.RecordTime, 0, last));
        tm.text = played.ToString("t", Device.DateCulture);
        date.text = played.ToString("d", Device.DateCulture);
    }
}
