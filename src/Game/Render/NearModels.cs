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

    /// <summary>Farther away most triangles of a near model are smaller than a pixel, and each costs a processor that draws as much as a dozen.</summary>
    private const float ReachWithoutCard = 9;

    /// <summary>A man at the limit must not flicker between his models.</summary>
    private const float KeepFactor = 1.15f;

    /// <summary>A near model has several times the triangles of a far one, which a processor that draws can't afford for a whole line-up.</summary>
    private const int MostWithoutCard = 9;

    /// <summary>While one is painted ahead, the files of the next are read.</summary>
    private const int AheadAtOnce = 2;

    private readonly List<PlayerRender> changed = [];
    private readonly Queue<PlayerRender> expected = [];
    private readonly List<(PlayerRender Man, float Rank)> close = [];
    private List<PlayerRender>? everybody;
    private Camera lens = null!;

    /// <summary>For how many men the machine has room; those in the picture and nearest come first.</summary>
    public int Most { get; set; }

    /// <summary>
    /// Later shots of this scene will show these men from near. They are painted one after the other while nobody else waits,
    /// so that their near models are there from the first picture after a cut.
    /// </summary>
    internal void Expect(IEnumerable<PlayerRender> men)
    {
        foreach (var man in men) expected.Enqueue(man);
    }

    protected override void Awake()
    {
        lens = Get<Camera>()!;
        Most = Halvorine.IsPoorMemoryDevice() ? 0 : Loop.Gpu.Info.Software ? MostWithoutCard : int.MaxValue;
    }

    protected override void OnDisable() => GiveBack();

    protected override void LateUpdate()
    {
        if (!lens.IsOn)
        {
            GiveBack();
            return;
        }
        FindClose();
        for (var i = changed.Count - 1; i >= 0; i--)
        {
            if (!IsClose(changed[i])) GiveBack(i);
        }
        foreach (var (man, _) in close)
        {
            if (man.WantsNear) continue;
            man.SwitchLod(high: true);
            if (!changed.Contains(man)) changed.Add(man);
        }
        while (Most > 0 && PaintQueue.Waiting < AheadAtOnce && expected.TryDequeue(out var next)) next.PaintNear();
    }

    private void FindClose()
    {
        everybody ??= [.. Owner.Scene!.Roots.SelectMany(static root => root.GetAll<PlayerRender>())];
        var reach = (Loop.Gpu.Info.Software ? ReachWithoutCard : Reach) * MathF.Max(1, UsualFov / lens.fov);
        close.Clear();
        foreach (var man in everybody)
        {
            if (!man.Alive() || !man.Owner.Active) continue;
            var distance = Vector3.Distance(man.Transform.Position, Transform.Position) / (man.WantsNear ? KeepFactor : 1);
            if (distance <= reach && man.IsSeen) close.Add((man, IsInPicture(man) ? distance : reach + distance));
        }
        close.Sort(static (a, b) => a.Rank.CompareTo(b.Rank));
        if (close.Count > Most) close.RemoveRange(Most, close.Count - Most);
    }

    /// <summary>Beside the picture's edge by less than an arm's length counts as in it.</summary>
    private bool IsInPicture(PlayerRender man)
    {
        var seen = Vector3.Transform(man.Transform.Position, lens.View);
        return (MathF.Abs(seen.X) - 1) * lens.Projection.M11 < seen.Z;
    }

    private bool IsClose(PlayerRender man)
    {
        foreach (var each in close)
            if (each.Man == man) return true;
        return false;
    }

    private void GiveBack()
    {
        everybody = null;
        expected.Clear();
        while (changed.Count > 0) GiveBack(changed.Count - 1);
    }

    private void GiveBack(int index)
    {
        var man = changed[index];
        changed.RemoveAt(index);
        if (man.Alive() && man.IsSeen) man.SwitchLod(high: false);
    }
}
