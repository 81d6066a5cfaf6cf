namespace HV;

/// <summary>Tells what happens in a match. It has nothing to show yet and closes.</summary>
public sealed class Win_MatchEvent : WindowBase
{
    public override void OnUpdate(float deltaTime) => Close();

    public Win_MatchEvent ShowSwitchEvent(TeamsData homeTeam, TeamsData awayTeam, List<(ClubPlayer Leaving, ClubPlayer Entering)> switchQueue) => this;
}
