namespace HV;

/// <summary>The line-up. It can't be changed yet: the window goes on to what follows it.</summary>
public sealed class Win_Formation : WindowBase
{
    private Action? nextAction;

    public override void OnUpdate(float deltaTime)
    {
        Close();
        nextAction?.Invoke();
    }

    public Win_Formation Fill(Action? changeFormationAction, TeamsData myTeam, TeamsData oppTeam, bool showOppFormation, bool CloseWhenContinue) => this;
    public Win_Formation SetMatchManager(IMatchManager matchManager) => this;
    public Win_Formation ShowContinueBtn() => this;
    public Win_Formation ShowBackBtn(Action? nextAction) => this;
    public Win_Formation ShowBoostMorale() => this;
    public Win_Formation ShowRestoreStaminaVideo() => this;

    public Win_Formation SetNextAction(Action nextAction)
    {
        this.nextAction = nextAction;
        return this;
    }
}
