namespace HV;

/// <summary>What all men of an injury's scene share.</summary>
internal sealed class InjuryPlan(TimelinePlayerControler injured)
{
    private const float CameraHeight = 3, CameraDistance = 6;

    public TimelinePlayerControler Injured { get; } = injured;

    /// <summary>Where he went down.</summary>
    public Vector3 Place { get; } = injured.Place.Flat();

    /// <summary>It looks from the nearer touchline.</summary>
    public Vector3 CameraPlace => Ground.BeforeTheStands(Place + new Vector3(0, CameraHeight, Place.Z > 0 ? CameraDistance : -CameraDistance));

    public Cue Reached { get; } = new();
    public Cue Shown { get; } = new();
}
