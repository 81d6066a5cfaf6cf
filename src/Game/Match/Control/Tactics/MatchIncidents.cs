using EngineMessages;
using Google.Protobuf;
using Srv;

namespace HV;

/// <summary>Books tackles, injuries and the kicks of a shoot-out, and shows the notices that follow their cutscenes.</summary>
internal sealed class MatchIncidents(TestSample match, InjuryBoard injuryBoard)
{
    private const float CardDelay = .15f;

    private readonly InjuryRisks risks = new(Win_Setting.GetMatchDuration());
    private readonly ShootOutRows rows = new();

    private ClubPlayer? injuredPlayer;

    /// <summary>Booked since the last cutscene.</summary>
    private InGamePlayer? foulPlayer;

    private bool resumedInShootOut;

    private bool InShootOut => match.CurrentMatchPhase == MatchPhase.Penalties;

    public void HandleMessage(OpCode code, IMessage? message)
    {
        switch (message)
        {
            case IntValues { Values: [var id, ..] } when match.getPlayerById(id) is { } player:
                if (code == OpCode.ScPlayerSliding) risks.OnSliding(player);
                else if (code == OpCode.ScPlayerSlided) risks.OnSlided(player);
                else if (code == OpCode.ScPlayerInjured) OnInjury(player);
                break;
            case FoulEvent foul when (FoulType)foul.FoulType is FoulType.Yellow or FoulType.Red:
                foulPlayer = match.getPlayerByClubPlayerId(foul.FoulPlayerId);
                break;
            case MatchPenaltiesChanged kick when InShootOut:
                rows.Record(kick.TeamId, kick.Scored);
                ShowShootOut();
                break;
        }
    }

    public void OnTimelineOver(TimelineType type)
    {
        if (type == TimelineType.March_In_Half && InShootOut) BeginShootOut();
        // the names of the men who changed took the place of the rows
        if (type == TimelineType.Substitution && InShootOut) ShowShootOut();
        if (type == TimelineType.Injured) TellInjury();
        foulPlayer = null;
    }

    public void Store(ClientMatchSnapshot archive)
    {
        archive.ShootOutRows.Clear();
        if (InShootOut) archive.ShootOutRows.AddRange(rows.Marks);
    }

    public void Resume(ResumedMatch stored)
    {
        resumedInShootOut = InShootOut;
        rows.Restore(stored.Penalties(0), stored.Penalties(1), stored.Client.ShootOutRows);
        if (resumedInShootOut) match.HideSocreBoard();
    }

    /// <summary>No march-in leads into a resumed shoot-out: its rows appear with the first step of play.</summary>
    public void OnUpdate()
    {
        if (!resumedInShootOut || match.CurrentState != AIMatchState.Runing) return;
        resumedInShootOut = false;
        BeginShootOut();
    }

    private void OnInjury(InGamePlayer player)
    {
        player.Team.OnPlayerInjured(player.clubPlayer, match.Fixture.MatchManager);
        match.RequestPlayerOff(player.aiMatchPlayerId);
        match.Snapshots.NoteInjury(player);
        injuredPlayer = player.clubPlayer;
    }

    private void TellInjury()
    {
        if (injuredPlayer == null) return;
        injuryBoard.Show(injuredPlayer);
        if (foulPlayer is { } booked) match.Run(MonoHelper.delayAction(CardDelay, () => ShowCard(booked)));
    }

    private void ShowCard(InGamePlayer booked)
    {
        var fixture = match.Fixture;
        var other = booked.aiMatchTeamId == 0 ? fixture.awayId : fixture.homeId;
        var card = booked.clubPlayer.RedCard > 0 ? FoulType.Red : FoulType.Yellow;
        OpenEvents()?.ShowPlayerEvent(booked.Team.team, other, booked.clubPlayer, booked.aiMatchTeamId == match.UserTeamId, "", card);
    }

    private void BeginShootOut()
    {
        ShowShootOut();
        match.ExplainShootOut();
    }

    private void ShowShootOut()
    {
        var fixture = match.Fixture;
        OpenEvents()?.ShowPenalty(fixture.homeTeam, fixture.awayTeam, rows.homePenaltyScore, rows.awayPenaltyScore, match.Score.ShootOut);
        match.HideSocreBoard();
    }

    private static Win_MatchEvent? OpenEvents() => ViewManager.Instance.OpenWindow<Win_MatchEvent>(WindowID.Win_MatchEvent);
}
