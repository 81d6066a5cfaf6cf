namespace HV;

public sealed partial class IngameTacticsMgr
{
    private const int Ask = 0, Automatic = 1;

    /// <summary>Seconds of play between two proposals.</summary>
    private const int ShortestPause = 12, LongestPause = 14;

    public GUIAutoSwitchPlayerTip? autoSwitchTip;

    /// <summary>Changes that wait for the next dead ball, by database ids.</summary>
    private readonly List<(int Out, int In)> asked = [];

    private SubstitutionChecker UserSubstitutionChecker = null!, AISubstitutionChecker = null!;
    private float tipTimer, tipInterval = 5;

    private bool MayPropose => tipTimer > tipInterval && autoSwitchTip is { Working: false } && !injuredMessageBoard.Showing;

    /// <summary>Once a second.</summary>
    private void CheckSubstitutions()
    {
        tipTimer++;
        UserSubstitutionChecker.CheckUserSubstitution(user.HasInjuredPlayer(false));
        switch (Win_Setting.GetSubstitutionOption())
        {
            case Automatic:
                while (UserSubstitutionChecker.pendingTips.TryDequeue(out var tip)) Substitute(user, tip);
                break;
            case Ask when MayPropose && UserSubstitutionChecker.pendingTips.TryDequeue(out var tip):
                Propose(tip);
                break;
        }
        AISubstitutionChecker.CheckAISubstitution();
        while (AISubstitutionChecker.pendingTips.TryDequeue(out var tip)) Substitute(opponent, tip);
    }

    private void Propose((int Out, int In) tip)
    {
        (tipTimer, tipInterval) = (0, Rng.Shared.Range(ShortestPause, LongestPause + 1));
        var (leaving, entering) = (data.inGamePlayers[tip.Out], data.inGamePlayers[tip.In]);
        // the user may have changed the line-up meanwhile
        if (leaving.clubPlayer.roleInTeam == UIRole.SUB || entering.clubPlayer.roleInTeam != UIRole.SUB) return;
        data.toBeConfirmedMsg.Add(tip);
        autoSwitchTip!.Show((leaving, entering), onComplete: static () => null, _ =>
        {
            data.toBeConfirmedMsg.Remove(tip);
            Substitute(user, tip);
        });
    }

    private void Substitute(TeamsData team, (int Out, int In) tip)
    {
        if (IsDismissed(tip)) return;
        SwitchInLineUp(team, tip);
        Request(team, tip);
    }

    private bool IsDismissed((int Out, int In) tip) => data.inGamePlayers[tip.Out].clubPlayer.RedCard > 0;

    private void SwitchInLineUp(TeamsData team, (int Out, int In) tip) =>
        team.SwitchPlayer(data.inGamePlayers[tip.Out].clubPlayer.id, data.inGamePlayers[tip.In].clubPlayer.id);

    /// <summary>Nobody comes on for a man who is sent off: he has his place in the line-up again, and the substitute his on the bench.</summary>
    private void WithdrawSubstitutes()
    {
        foreach (var tip in asked.FindAll(IsDismissed))
        {
            asked.Remove(tip);
            SwitchInLineUp(data.inGamePlayers[tip.Out].aiMatchTeamId == match.UserTeamId ? user : opponent, tip);
            data.UserPendingOutPlayer.Remove(tip.Out);
            data.UserPendingInPlayer.Remove(tip.In);
            data.OppPendingOutPlayer.Remove(tip.Out);
        }
        CheckDailyChangeFormation();
    }

    /// <summary>A change stands in the line-up as soon as it is asked for, but a resumed match knows only those that were made.</summary>
    private void TakeBackWaitingChanges(Srv.ClientMatchSnapshot archive)
    {
        foreach (var tip in Enumerable.Reverse(asked))
        {
            var (leaving, entering) = (data.inGamePlayers[tip.Out], data.inGamePlayers[tip.In]);
            foreach (var slot in leaving.aiMatchTeamId == 0 ? archive.HomeFormationInUse : archive.AwayFormationInUse)
                if (slot.PlayerId == entering.clubPlayer.id) slot.PlayerId = leaving.clubPlayer.id;
        }
    }

    private void Request(TeamsData team, (int Out, int In) tip)
    {
        asked.Add(tip);
        if (team == user)
        {
            data.UserPendingOutPlayer.Add(tip.Out);
            data.UserPendingInPlayer.Add(tip.In);
        }
        else data.OppPendingOutPlayer.Add(tip.Out);
        SoccerMatchAI.RequestSwitchPlayer(team == user ? match.UserTeamId : match.OpponentId, tip.Out, tip.In);
    }
}
