namespace HV;

/// <summary>
/// Belongs on a cutscene camera. While that camera is on, whoever of its scene comes close gets his near model;
/// he gets his far one back when he leaves or the camera goes off.
/// </summary>
[Order(102)]
public sealed class NearModels : Component
{
    /// <summary>Metres at the usual field of view; a longer lens reaches farther.</summary>
    private const float Reach = 15, UsualFov = 45;

    /// <summary>A man at the limit must not flicker between his models.</summary>
    private const float KeepFactor = 1.15f;

    private readonly List<PlayerRender> changed = [];
    private List<PlayerRender>? everybody;
    private Camera lens = null!;

    protected override void Awake() => lens = Get<Camera>()!;

    protected override void OnDisable() => GiveBack();

    protected override void LateUpdate()
    {
        if (!lens.IsOn)
        {
            GiveBack();
            return;
        }
        everybody ??= [.. Owner.Scene!.Roots.SelectMany(static root => root.GetAll<PlayerRender>())];
        var reach = Reach * MathF.Max(1, UsualFov / lens.fov);
        foreach (var man in everybody)
        {
            if (man.Alive() && man.IsSeen) Fit(man, Vector3.Distance(man.Transform.Position, Transform.Position) / reach);
        }
    }

    /// <param name="distance">As a share of the reach.</param>
    private void Fit(PlayerRender man, float distance)
    {
        if (distance > KeepFactor && changed.Remove(man)) man.SwitchLod(high: false);
        if (distance > 1 || man.WantsNear) return;
        man.SwitchLod(high: true);
        if (!changed.Contains(man)) changed.Add(man);
    }

    private void GiveBack()
    {
        everybody = null;
        foreach (var man in changed)
        {
            if (man.Alive() && man.IsSeen) man.SwitchLod(high: false);
        }
        changed.Clear();
    }
}
