using EngineMessages;

namespace HV;

/// <summary>Looks after both teams during play: it keeps the players' fatigue and opens the line-up.</summary>
public sealed class IngameTacticsMgr : MatchListener
{
    private TestSample match = null!;
    private float timer;

    public override IEnumerable<OpCode>? FocusOpcode() => null;

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        this.match = (TestSample)match;
        SoccerMatchAI.OnPushFatigue += OnPushFatigue;
        Win_Statistics.SetFormationAction(OpenFormationView);
    }

    public override void OnUpdate(IMatch match)
    {
        timer += Clock.Delta;
        if (timer < 1) return;
        timer = 0;
        SoccerMatchAI.QueryFatigue();
    }

    public override void OnMatchDestroy(IMatch match) => SoccerMatchAI.OnPushFatigue -= OnPushFatigue;

    private void OnPushFatigue(AllFatigues message)
    {
        foreach (var report in message.Fatigues)
            if (match.getPlayerByClubPlayerId(report.PlayerId) is { } player) player.ingameFatigues = report.Fatigue;
    }

    private static void OpenFormationView()
    {
        var fixture = TestSample.matchData!;
        ViewManager.Instance.OpenWindow<Win_Formation>(WindowID.Win_Formation)?.Fill(null, fixture.UserTeam!, fixture.Opponent!, false, true);
    }
}
