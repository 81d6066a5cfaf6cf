/*
 * Fill takes over what the development manager noted about the last match, lists the team and
 * gives each row a callback to Show, which puts that player's card and six abilities on the right
 * rows. Trend, Show and the two public getters read the noted values by player id and fall back to
 * defaults for a player without an entry. Leave closes the window and then runs the action handed
 * to Fill.
 */
using Srv;

namespace HV;

/// <summary>What the last match did to the user's players. Opened again, it shows only where they stand.</summary>
public sealed class Win_PlayerDevelopment : MasterLeagueWindow
{
    /// <summary>So many cards fill the panel; more are shown smaller.</summary>
    private const int Roomy = 20;

    private const float Smaller = .8f;

    public SceneObject playerList = null!;
    public GUIMasterLeagueTopBar topBar = null!;
    public Label playerName = null!, playerAge = null!;
    public GUIPlayer playerCard = null!;
    public GrowthRow PAC = null!, SHO = null!, PAS = null!, DRI = null!, DEF = null!, PHY = null!;

    private Dictionary<int, PlayerExp> tempPlayerExp = [];
    private Dictionary<int, Player.Hexagram> tempPlayerProperty = [];
    private Dictionary<int, (int GrowthType, int Stage, float Match, float Season)> tempPlayerDebugInfo = [];
    private Action? nextAction;

    public void Fill(RegionalLeague career, TeamsData team, Action? nextAction)
    {
        this.nextAction = nextAction;
        // Without a manager the noted values are not replaced, and the list is still filled.
        if (career.PlayerDevelopmentManager is { } development)
        {
            tempPlayerExp = development.GetTempPlayerExp();
            tempPlayerProperty = development.GetTempPlayerProperty();
            // Copied before the manager's own dictionary is cleared; by sharing it, this window
            // would lose the entries too.
            tempPlayerDebugInfo = new(development.tempPlayerDebugInfo);
            development.tempPlayerDebugInfo.Clear();
        }
        topBar.Fill(team, career.financialManager!);
        foreach (var (i, player) in team.Players.Index()) ListRows.Take(playerList, i).Get<GrowthItem>()!.Fill(player, Trend(player), () => Show(player));
        // Needs at least one row, so the team must not be empty.
        playerList.Children[0].Get<GrowthItem>()!.toggle.isOn = true;
        // Twenty players are shown at full size, twenty-one at .8.
        playerList.Transform.LocalScale = new Vector3(team.PlayerCount > Roomy ? Smaller : 1);
        // after a match one key leads on
        Focus.Current = btnNext;
    }

    public Player.Hexagram GetOldProperty(int playerId) => tempPlayerProperty.GetValueOrDefault(playerId);
    public PlayerExp GetDeltaExp(int playerId) => tempPlayerExp.GetValueOrDefault(playerId) ?? new PlayerExp();

    public override void Leave()
    {
        Close();
        // Runs after Close, so whatever comes next does not start with this window still open.
        nextAction?.Invoke();
    }

    /// <summary>
    /// Goes by the first position alone, which must exist. The answer selects both the ability
    /// values and their names.
    /// </summary>
    private static bool IsKeeper(ClubPlayer player) => player.position[0] == UIPosition.GK;

    /// <summary>Counts only when a whole point has come or gone, and the way that his experience points.</summary>
    private int Trend(ClubPlayer player)
    {
        // Up from 70 to 71 with positive experience gives 1. The same rise with negative or no
        // experience gives 0, because the two signs differ.
        var points = Math.Sign(player.GetHexagram(IsKeeper(player)).GetValue() - GetOldProperty(player.id).GetValue());
        return points == Math.Sign(player.ConvertExp2Hexagram(GetDeltaExp(player.id)).GetValue()) ? points : 0;
    }

    private void Show(ClubPlayer player)
    {
        playerCard.UpdateUI(player, isStarter: false, isMyTeam: true);
        playerAge.text = $"{StringLoader.Instance.GetString("Age")} {player.age}";
        playerName.text = player.RealName;
        if (PlayerSetting.Cheated && tempPlayerDebugInfo.TryGetValue(player.id, out var info))
            playerName.text += $" {info.GrowthType}, {info.Stage}, {info.Match}, {info.Season}";

        var names = AbilityGroups.Names(IsKeeper(player));
        var now = player.GetHexagram(IsKeeper(player)).InOrder();
        var gain = player.ConvertExp2Hexagram(GetDeltaExp(player.id)).InOrder();
        var before = GetOldProperty(player.id).InOrder();
        // The order matters: index i picks the name, the present value, the gain and the former
        // value for the same row.
        GrowthRow[] rows = [PAC, SHO, PAS, DRI, DEF, PHY];
        // Experience is cut to a whole number towards zero before it is turned into points, so 2.7
        // counts as 2 and -2.7 as -2.
        foreach (var (i, row) in rows.Index()) row.UpdatePlayerInfo(names[i], now[i], MathF.Truncate(gain[i]) / Player.ExperiencePerPoint, before[i]);
    }
}
