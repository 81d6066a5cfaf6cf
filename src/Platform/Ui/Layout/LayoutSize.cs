namespace Platform;

/// <summary>The sizes that an object asks for along one axis.</summary>
internal readonly record struct LayoutSize(float Preferred, float Min, float Flexible)
{
    public static LayoutSize Of(SceneObject o, int axis)
    {
        var element = o.Get<LayoutElement>() is { IsOn: true } e ? e : null;
        var preferred = element?.preferred[axis] is >= 0 and var set ? set : Natural(o, axis);
        return new LayoutSize(preferred, MathF.Max(0, element?.min[axis] ?? 0), MathF.Max(0, element?.flexible[axis] ?? 0));
    }

    /// <summary>The size that the object will have once its own fitter has run.</summary>
    public static float Final(SceneObject o, int axis) =>
        o.Get<SizeFitter>() is { IsOn: true } fitter && fitter.Fits(axis) ? Of(o, axis).Preferred : o.Rect.Size[axis];

    private static float Natural(SceneObject o, int axis)
    {
        // a piece's own group may be switched off in favour of another kind
        for (var i = 0; i < o.Components.Count; i++)
            if (o.Components[i] is LayoutGroup { IsOn: true } group) return group.Preferred[axis];
        if (o.Get<Label>() is { IsOn: true } label) return axis == 0 ? label.Preferred.X : label.HeightAt(o.Rect.Size.X);
        return o.Get<Image>()?.sprite is { } sprite ? sprite.Rect.Size[axis] : o.Rect.Size[axis];
    }
}
