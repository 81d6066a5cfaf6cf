using Srv;

namespace HV;

/// <summary>A squad member during a match.</summary>
public sealed class InGamePlayer
{
    /// <param name="aiMatchTeamId">0 for the home side, 1 for the away side.</param>
    /// <param name="aiMatchPlayerId">His number in the match engine.</param>
    /// <param name="model">See <see cref="Model"/>.</param>
    public InGamePlayer(int aiMatchTeamId, int aiMatchPlayerId, ClubPlayer clubPlayer, Component? model, bool benched, InGameTeamData team)
    {
        this.aiMatchTeamId = aiMatchTeamId;
        this.aiMatchPlayerId = aiMatchPlayerId;
        this.clubPlayer = clubPlayer;
        databaseId = clubPlayer.id;
        Model = model;
        this.benched = benched;
        Team = team;
        ingameFatigues = BeforeGameFatigues = (float)clubPlayer.staminaConsumption / Math.Max(clubPlayer.stamina, 1);
        UpdateCardIndo();
    }

    public int aiMatchTeamId { get; }
    public int aiMatchPlayerId { get; set; }
    public ClubPlayer clubPlayer { get; }

    /// <summary>Names him in the engine's messages. It is his club player's id unless a man of the other side has that too.</summary>
    public int databaseId { get; init; }

    /// <summary>Stands for him on the pitch; none in a simulated match and on the bench.</summary>
    public Component? Model { get; set; }

    public InGameTeamData Team { get; }

    /// <summary>Seconds played; while he is on the pitch, minus the second at which he came on.</summary>
    public int playingTime { get; set; }

    /// <summary>From 0, rested, to 1.</summary>
    public float ingameFatigues { get; set; }
    public float BeforeGameFatigues { get; private set; }

    /// <summary>May still come on.</summary>
    public bool switchable { get; set; } = true;

    public bool benched { get; set; }
    public bool RedCard { get; private set; }
    public bool YellowCard { get; private set; }

    public void UpdateCardIndo() => (RedCard, YellowCard) = (clubPlayer.RedCard > 0, clubPlayer.YellowCard > 0);

    public InGamePlayerSnapshot GenerateSnapshot() => new()
    {
        DatabaseId = databaseId,
        PlayingTime = playingTime,
        IngameFatigues = ingameFatigues,
        BeforeGameFatigues = BeforeGameFatigues,
        Switchable = switchable,
        Benched = benched,
    };

    public void ResumeFromSnapshot(InGamePlayerSnapshot snapshot)
    {
        playingTime = snapshot.PlayingTime;
        ingameFatigues = snapshot.IngameFatigues;
        BeforeGameFatigues = snapshot.BeforeGameFatigues;
        switchable = snapshot.Switchable;
        benched = snapshot.Benched;
    }
}
