namespace HV;

public partial class ClubPlayer
{
    private const float RestoredShare = .4f;

    /// <summary>10 % are in top form, 30 % good, 20 % normal, 30 % poor and 10 % very poor.</summary>
    internal static PlayerState DrawState(Rng rng) => rng.Range(0, 100) switch
    {
        < 10 => PlayerState.OPTIMUM,
        < 40 => PlayerState.GOOD,
        < 60 => PlayerState.NORMAL,
        < 90 => PlayerState.POOR,
        _ => PlayerState.VERY_POOR,
    };

    public void RandomPlayerState()
    {
        playerState = DrawState(Rng.Shared);
        Save();
    }

    /// <summary>To the best form, or one or two steps towards it.</summary>
    public void BoostPlayerState(bool maxLevel)
    {
        playerState = maxLevel ? PlayerState.OPTIMUM : (PlayerState)Math.Max((int)playerState - Rng.Shared.Range(1, 3), 0);
        Save();
    }

    /// <summary>What his form does to his abilities in a match; stamina gains less.</summary>
    public float GetStateBuff(bool isStamina) => playerState switch
    {
        PlayerState.OPTIMUM => isStamina ? 1.08f : 1.1f,
        PlayerState.GOOD => 1.05f,
        PlayerState.POOR => .95f,
        PlayerState.VERY_POOR => .92f,
        _ => 1,
    };

    /// <summary>Tires him, or lets him recover. Goalkeepers don't carry fatigue from match to match.</summary>
    public void UpdateStamina(int increment)
    {
        var before = position is [UIPosition.GK, ..] ? 0 : staminaConsumption;
        staminaConsumption = Math.Min(Math.Max(before + increment, 0), stamina);
        Save();
    }

    public void RestoreStamina() => UpdateStamina(-(int)(stamina * RestoredShare));
}
