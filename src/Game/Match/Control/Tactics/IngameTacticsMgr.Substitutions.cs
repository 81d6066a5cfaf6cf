using Srv;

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
            Forget(tip);
            SwitchInLineUp(TeamOf(tip), tip);
        }
        CheckDailyChangeFormation();
    }

    /// <summary>A change stands in the line-up as soon as it is asked for, but a resumed match begins with the men on the pitch.</summary>
    private void StoreWaitingChanges(ClientMatchSnapshot archive)
    {
        archive.WaitingChanges.Clear();
        archive.WaitingChanges.AddRange(asked.Select(static tip => new IntPairs { Key = tip.Out, Value = tip.In }));
        foreach (var tip in Enumerable.Reverse(asked))
        {
            var (leaving, entering) = (data.inGamePlayers[tip.Out], data.inGamePlayers[tip.In]);
            foreach (var slot in leaving.aiMatchTeamId == 0 ? archive.HomeFormationInUse : archive.AwayFormationInUse)
                if (slot.PlayerId == entering.clubPlayer.id) slot.PlayerId = leaving.clubPlayer.id;
        }
    }

    /// <summary>They wait for the next dead ball again.</summary>
    private void AskForStoredChanges(ClientMatchSnapshot archive)
    {
        foreach (var change in archive.WaitingChanges)
        {
            var tip = (change.Key, change.Value);
            // a substitute may have been sold meanwhile
            if (data.inGamePlayers.ContainsKey(tip.Key) && data.inGamePlayers.ContainsKey(tip.Value)) Substitute(TeamOf(tip), tip);
        }
    }

    private TeamsData TeamOf((int Out, int In) tip) => IsUsers(tip) ? user : opponent;

    private bool IsUsers((int Out, int In) tip) => data.inGamePlayers[tip.Out].aiMatchTeamId == match.UserTeamId;

    /// <summary>Makes the user's waiting changes these.</summary>
    private void RequestOnly(List<(int Out, int In)> wanted)
    {
        foreach (var old in asked.FindAll(IsUsers).Except(wanted))
        {
            // another substitute takes the change over, unless he still waits for somebody else
            var heir = wanted.FindIndex(change => change.Out == old.Out && !data.UserPendingInPlayer.Contains(change.In));
            Request(user, (old.In, heir >= 0 ? wanted[heir].In : old.Out));
        }
        foreach (var change in wanted.Except(asked).ToList()) Request(user, change);
    }

    private void Remember((int Out, int In) tip)
    {
        asked.Add(tip);
        (IsUsers(tip) ? data.UserPendingOutPlayer : data.OppPendingOutPlayer).Add(tip.Out);
        if (IsUsers(tip)) data.UserPendingInPlayer.Add(tip.In);
    }

    private void Forget((int Out, int In) tip)
    {
        asked.Remove(tip);
        data.UserPendingOutPlayer.Remove(tip.Out);
        data.UserPendingInPlayer.Remove(tip.In);
        data.OppPendingOutPlayer.Remove(tip.Out);
    }

    /// <summary>The engine has made a change, perhaps just before it heard of another substitute: that one now waits for the new man.</summary>
    private void Settle((int Out, int In) made)
    {
        data.UserChanges.Cancel(made.Out, made.In);
        foreach (var tip in asked.FindAll(tip => tip.Out == made.Out))
        {
            Forget(tip);
            if (tip.In != made.In) Remember((made.In, tip.In));
        }
    }

    /// <summary>As in the engine, taking off a man who still waits to come on changes that wish, or ends it.</summary>
    private void Request(TeamsData team, (int Out, int In) tip)
    {
        var leaving = tip.Out;
        if (asked.FindLastIndex(waiting => waiting.In == tip.Out) is >= 0 and var i)
        {
            leaving = asked[i].Out;
            Forget(asked[i]);
        }
        if (leaving != tip.In) Remember((leaving, tip.In));
        SoccerMatchAI.RequestSwitchPlayer(team == user ? match.UserTeamId : match.OpponentId, tip.Out, tip.In);
    }
}
