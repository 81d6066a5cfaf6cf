namespace HV;

/// <summary>Before every later period: the last stretch from the tunnel's side to the kick-off places.</summary>
internal sealed class HalfMarchInStateMachine(TimelinePlayerControler ctr) : MarchIn(ctr, "HalfMarchIn", "toOrgPos")
{
    private const float Farthest = 70, LeastShare = .3f, MostShare = .8f;

    /// <summary>Nobody arrives before the cut, so all keep in step.</summary>
    private const float ShortestWalk = 6;

    /// <summary>The camera takes the man who sets out nearest to this, with the others and the tunnel behind him.</summary>
    private static readonly Vector3 BestPlace = new(0, 0, -12);

    public void Start()
    {
        KeepKickOffPlace();
        var spot = Owner.Place;
        var metres = MathF.Min(Vector3.Distance(spot, StartPos), Farthest) * Luck.Range(LeastShare, MostShare);
        var from = spot + Ground.Towards(spot, StartPos) * MathF.Max(metres, ShortestWalk);
        var heading = Ground.Facing(from, spot);
        Walk.SetPath(from, spot, heading, heading);
        Begin("walk");
        if (Director.Shared(static () => new Spotlight()).Takes(Owner, -Vector3.Distance(from, BestPlace)))
            Cameras.PlayCameraAnimation("half_leave").Follow(Owner.Transform, heading);
    }
}
