namespace HV;

/// <summary>A team's injured players; a video heals one at once.</summary>
public sealed class Win_Injured : WindowBase
{
    private const int MostRowsSeen = 5;

    /// <summary>With the gap to the next.</summary>
    private const float RowHeight = 104;

    /// <summary>Its first child is copied as needed.</summary>
    public SceneObject list = null!;

    /// <summary>Grows by the rows.</summary>
    public RectTransform panel = null!;

    private BannerHelper bannerHelper;

    public override void OnOpen(object? parameter) => bannerHelper.CheckBannerStatus(showBanner: false);

    public Win_Injured Fill(TeamsData team, IMatchManager matchManager, Action<ClubPlayer> OnRecover)
    {
        var injured = team.Players.FindAll(static player => player.IsInjury);
        foreach (var (i, player) in injured.Index()) Util.getListItem(list, i).Get<InjuredRow>()!.Fill(player, matchManager, OnRecover);
        list.Children[0].SetActive(injured.Count > 0);
        panel.SizeDelta += new Vector2(0, Math.Min(injured.Count, MostRowsSeen) * RowHeight);
        return this;
    }

    public void CloseWindow() => Close();

    public override void OnClose()
    {
        bannerHelper.OnLeave();
        base.OnClose();
    }
}
