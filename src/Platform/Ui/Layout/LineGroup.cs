namespace Platform;

/// <summary>Places children one after the other.</summary>
public abstract class LineGroup : LayoutGroup
{
    public float spacing;

    /// <summary>Gives children the width they prefer.</summary>
    public bool setWidth;

    /// <summary>Gives children the height they prefer.</summary>
    public bool setHeight;

    /// <summary>Stretches children over the whole width.</summary>
    public bool fillWidth;

    /// <summary>Stretches children over the whole height.</summary>
    public bool fillHeight;

    /// <summary>The axis along which the children stand.</summary>
    private protected abstract int Line { get; }

    private bool Sets(int axis) => axis == 0 ? setWidth : setHeight;
    private bool Fills(int axis) => axis == 0 ? fillWidth : fillHeight;

    private protected override float Needed(List<SceneObject> members, int axis)
    {
        var (sum, most) = (0f, 0f);
        foreach (var child in members)
        {
            var size = SizeOf(child, axis);
            sum += size;
            most = MathF.Max(most, size);
        }
        return axis == Line ? sum + spacing * Math.Max(0, members.Count - 1) : most;
    }

    private protected override void Place(List<SceneObject> members, int axis)
    {
        if (axis == Line) PlaceAlong(members, axis);
        else
            foreach (var child in members)
            {
                var size = Fills(axis) ? Room(axis) : SizeOf(child, axis);
                Put(child, axis, (Room(axis) - size) * FreeBefore(axis), size);
            }
    }

    private void PlaceAlong(List<SceneObject> members, int axis)
    {
        var free = Room(axis) - Needed(members, axis);
        var shares = 0f;
        foreach (var child in members) shares += Share(child, axis, free);
        var at = shares > 0 ? 0 : free * FreeBefore(axis);
        foreach (var child in members)
        {
            var size = SizeOf(child, axis);
            if (shares > 0) size = MathF.Max(LayoutSize.Of(child, axis).Min, size + free * Share(child, axis, free) / shares);
            Put(child, axis, at, size);
            at += size + spacing;
        }
    }

    /// <summary>The child's part of the room that is left or, below 0, missing. Where it is missing, texts give way and get smaller letters.</summary>
    private float Share(SceneObject child, int axis, float free)
    {
        if (LayoutSize.Of(child, axis).Flexible is > 0 and var own) return own;
        if (Fills(axis)) return 1;
        return free < 0 && axis == 0 && setWidth && child.Get<Label>() is { IsOn: true } ? SizeOf(child, axis) : 0;
    }

    private float SizeOf(SceneObject child, int axis)
    {
        if (!Sets(axis)) return LayoutSize.Final(child, axis);
        var size = LayoutSize.Of(child, axis);
        return MathF.Max(size.Min, size.Preferred);
    }
}
