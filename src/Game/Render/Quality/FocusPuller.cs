namespace HV;

/// <summary>Keeps the <see cref="FastDepthOfField"/> of a cutscene camera on the man whom it shows. A wide view is sharp all over.</summary>
[Order(103)]
public sealed class FocusPuller : Component
{
    /// <summary>A picture that is higher than this at the man's distance is a wide view; in metres.</summary>
    private const float CloseView = 5, WideView = 12;

    private const float SharpShare = .3f, PullSeconds = .2f, CutMetres = 2, ChestHeight = 1.3f;

    /// <summary>A metre of depth counts like so much beside the middle, so that a man who passes behind doesn't take the focus.</summary>
    private const float DepthWeight = .2f;

    private List<PlayerRender>? everybody;
    private Vector3? lastPlace;

    protected override void OnDisable()
    {
        everybody = null;
        lastPlace = null;
    }

    protected override void LateUpdate()
    {
        if (Get<FastDepthOfField>() is not { IsOn: true } effect || Get<Camera>() is not { } lens) return;
        var isCut = lastPlace is not { } last || Vector3.Distance(last, Transform.Position) > CutMetres;
        lastPlace = Transform.Position;
        var depth = SubjectDepth(lens) ?? lens.far;
        effect.focusDistance = isCut ? depth : float.Lerp(depth, effect.focusDistance, MathF.Exp(-Clock.Delta / PullSeconds));
        var height = 2 * effect.focusDistance / lens.Projection.M22;
        var wide = Math.Clamp((height - CloseView) / (WideView - CloseView), 0, 1);
        effect.focusRange = effect.focusDistance * SharpShare + wide * wide * lens.far;
    }

    private float? SubjectDepth(Camera lens)
    {
        everybody ??= [.. Owner.Scene!.Roots.SelectMany(static root => root.GetAll<PlayerRender>())];
        var view = lens.View;
        var best = float.MaxValue;
        float? depth = null;
        foreach (var man in everybody)
        {
            if (!man.Alive() || !man.Owner.Active || !man.IsSeen) continue;
            var seen = Vector3.Transform(man.Transform.Position + Vector3.UnitY * ChestHeight, view);
            var rank = seen.AsVector2().Length() + seen.Z * DepthWeight;
            if (MathF.Abs(seen.X) * lens.Projection.M11 >= seen.Z || rank >= best) continue;
            best = rank;
            depth = seen.Z;
        }
        return depth;
    }
}
