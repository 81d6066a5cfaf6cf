namespace HV;

/// <summary>Slide tackles bring a team nearer to its next injury, each the more the longer the match is.</summary>
/// <param name="matchDuration">Minutes.</param>
internal sealed class InjuryRisks(float matchDuration)
{
    private const float MaxSlidingInjuryValuePerMatch = 10;

    /// <summary>What a tackle adds in a match of the usual length, for who slides and for who is hit.</summary>
    private const float Sliding = 5, Slided = 20, UsualMinutes = 5;

    private readonly float[] gainedBySliding = new float[2];

    public void OnSliding(InGamePlayer player)
    {
        if (gainedBySliding[player.aiMatchTeamId] >= MaxSlidingInjuryValuePerMatch) return;
        var gain = matchDuration / UsualMinutes * Sliding;
        gainedBySliding[player.aiMatchTeamId] += gain;
        player.Team.AddInjuryValue(gain);
    }

    public void OnSlided(InGamePlayer player) => player.Team.AddInjuryValue(matchDuration / UsualMinutes * Slided);
}
