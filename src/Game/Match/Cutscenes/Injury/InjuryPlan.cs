namespace HV;

/// <summary>What all men of an injury's scene share.</summary>
internal sealed class InjuryPlan(TimelinePlayerControler injured)
{
    private const float CameraHeight = 3, CameraDistance = 6;

    /// <summary>How the others wait.</summary>
    public static string[] Ways { get; } =
    [
        WaitState.Stand, "lose_match_walk2", "sad_handonhead", "sad_handonhip", "worldcup_end_lose2", "worldcup_end_lose1",
        "wait_knees", "wait_brow", "wait_talk", "wait_behind",
    ];

    public Deck Waits { get; } = new(Ways);

    public TimelinePlayerControler Injured { get; } = injured;

    /// <summary>Where he went down.</summary>
    public Vector3 Place { get; } = injured.Place.Flat();

    /// <summary>It looks from the nearer touchline.</summary>
    public Vector3 CameraPlace => Ground.BeforeTheStands(Place + new Vector3(0, CameraHeight, Place.Z > 0 ? CameraDistance : -CameraDistance));

    public Cue Reached { get; } = new();
    public Cue Shown { get; } = new();
}
