namespace HV;

/// <summary>Two clips that belong together at the touchline.</summary>
/// <param name="distToBentch">From the man going off to the man coming on, as both begin.</param>
internal readonly record struct SubstitutionGoupData(string InAnim, string OutAnim, Vector3 distToBentch)
{
    private static readonly Vector3 Abreast = new(-1, 0, -.3f);

    /// <summary>The two don't touch each other, so they need not begin together.</summary>
    public bool IsLoose => distToBentch == Abreast;

    /// <summary>Also for a man who comes on alone.</summary>
    public static SubstitutionGoupData Injury { get; } = new("substitution_in_jogging_applause", "substitution_jogging_touchgrass", Abreast);

    /// <summary>The pairs for the changes of one scene, in their order.</summary>
    public static List<SubstitutionGoupData> Draw(Rng luck)
    {
        List<SubstitutionGoupData> groups =
        [
            new("substitution_in", "substitution_out", new(.7f, 0, -3.6f)),
            new("substitution_in_b", "substitution_out_b", new(-.4f, 0, -2.9f)),
            new("substitution_in_jogging_applause", "substitution_out_jogging_applause", Abreast),
            new("substitution_jogging_touchgrass", "substitution_out_jogging_applause", Abreast),
        ];
        luck.Shuffle(groups);
        groups.Add(Injury);
        return groups;
    }
}
