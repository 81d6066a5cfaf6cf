namespace Support.Windows;

/// <summary>A window about the user's team of the next friendly.</summary>
internal abstract class LineUpSample : IWindowSample
{
    public abstract string Window { get; }

    protected static CupMatchBase Friendly()
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        return FriendlyMatchManager.Instance.GetNextMatch()!;
    }

    public abstract void Opened(WindowBase window);
}

/// <summary>The line-up before a friendly.</summary>
internal sealed class FormationSample : LineUpSample
{
    public override string Window => WindowID.Win_Formation;

    public override void Opened(WindowBase window)
    {
        var match = Friendly();
        ((Win_Formation)window).Fill(changeFormationAction: null, match.UserTeam!, match.Opponent!, showOppFormation: true, CloseWhenContinue: true)
            .SetMatchManager(match.MatchManager).ShowContinueBtn().ShowBackBtn(nextAction: null);
    }
}

internal sealed class JerseySample : LineUpSample
{
    public override string Window => WindowID.Win_Jersey;
    public override void Opened(WindowBase window) => ((Win_Jersey)window).Fill(Friendly().UserTeam!);
}

internal sealed class ChangeFormationSample : LineUpSample
{
    public override string Window => WindowID.Win_ChangeFormation;
    public override void Opened(WindowBase window) => ((Win_ChangeFormation)window).Fill(static _ => { }, GameData.formationsSequence[0]);
}

internal sealed class CheckInjuredSample : LineUpSample
{
    public override string Window => WindowID.Win_CheckInjured;
    public override void Opened(WindowBase window) => ((Win_CheckInjured)window).Fill(static () => { });
}

/// <summary>The line-up of a career whose club is tired, has injured men and two new ones.</summary>
internal sealed class WornLineUpSample : MasterLeagueSample, IWindowSample
{
    private const int Spent = 30;

    public override string Window => WindowID.Win_Formation;
    public string Name => "Win_Formation.worn";

    /// <summary>Injures a starter and two substitutes; answers with their competition.</summary>
    public static IMatchManager Injure()
    {
        var league = Career.GetCurrentFixtureList()!.league;
        if (Club.HasInjuredPlayer(starter: false)) return league;
        foreach (var player in (ClubPlayer[])[Club.Players[3], Club.Players[^1], Club.Players[^2]])
        {
            player.OnInjury(ClubPlayer.InjuryType.Injury, league);
            player.SaveInjury();
        }
        return league;
    }

    public override object? Prepare() => null;

    public override void Opened(WindowBase window)
    {
        var league = Injure();
        foreach (var player in Club.Players) player.staminaConsumption = Spent;
        Club.Players[9].IsNewPlayer = Club.Players[12].IsNewPlayer = true;
        ((Win_Formation)window).Fill(changeFormationAction: null, Club, Club, showOppFormation: false, CloseWhenContinue: true).SetMatchManager(league);
    }
}

internal sealed class InjuredSample : MasterLeagueSample
{
    public override string Window => WindowID.Win_Injured;
    public override void Opened(WindowBase window) => ((Win_Injured)window).Fill(Club, WornLineUpSample.Injure(), static _ => { });
}
