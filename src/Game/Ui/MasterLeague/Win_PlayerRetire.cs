/*
 * Lists the retired players whom the development manager holds, each with the season year for his
 * row. Fill stores the follow-up action and hands over to Show; Leave closes the window before it
 * runs that action.
 */
namespace HV;

/// <summary>The farewell of those who retired at the season change.</summary>
public sealed class Win_PlayerRetire : MasterLeagueWindow
{
    /// <summary>Up to so many are shown larger.</summary>
    private const int Few = 3;

    private const float Larger = 1.6f;

    public SceneObject playerList = null!;
    public GUIMasterLeagueTopBar topBar = null!;

    private Action? nextAction;

    public void Fill(RegionalLeague career, TeamsData team, Action? nextAction)
    {
        this.nextAction = nextAction;
        topBar.Fill(team, career.financialManager!);
        // A career without a development manager gives an empty list, not an error.
        Show(career.PlayerDevelopmentManager?.GetTempRetiredPlayer() ?? [], career.SeasonYear);
    }

    internal void Show(List<ClubPlayer> players, int seasonYear)
    {
        playerList.HideChilds();
        // Three players are shown at 1.6 times the size, four at normal size.
        playerList.Transform.LocalScale = new Vector3(players.Count <= Few ? Larger : 1);
        foreach (var (i, player) in players.Index()) ListRows.Take(playerList, i).Get<RetiredPlayer>()!.Fill(player, seasonYear);
    }

    public override void Leave()
    {
        Close();
        nextAction?.Invoke();
    }
}
