namespace HV;

/// <summary>What all men of a champion's scene share: the two solos, and the marks on the podium that are still free.</summary>
internal sealed class ChampionPlan
{
    private const int PodiumMarks = 9;

    public ChampionPlan(Rng luck)
    {
        string[] clips = ["worldcup_end_win1", "end_match_champion_happy2", "worldcup_qualifier_win3", "worldcup_qualifier_win1"];
        luck.Shuffle(clips);
        Celebrate1 = new Solo(clips[..2], luck);
        Celebrate2 = new Solo(clips[2..], luck);
    }

    public Spotlight AtWhistle { get; } = new();
    public Solo Celebrate1 { get; }
    public Solo Celebrate2 { get; }
    public List<int> holdTrophyRoles { get; } = [.. Enumerable.Range(0, PodiumMarks)];

    /// <summary>The trophy has been lifted.</summary>
    public Cue Lifted { get; } = new();

    /// <summary>Takes one of those that are left.</summary>
    public static T RandomRole<T>(List<T> roles, T none, Rng luck)
    {
        if (roles.Count == 0) return none;
        var index = luck.Range(0, roles.Count);
        var role = roles[index];
        roles.RemoveAt(index);
        return role;
    }
}
