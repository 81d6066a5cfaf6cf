/*
 * Builds tweens in two stages: the outer function runs once, when the tween is first shown after
 * any delay, and reads the present value as the start. The function it returns is then called with
 * the eased progress and writes the state. So a tween appended to a sequence starts from what the
 * part before it left, and repeated rounds reuse the same start. Binding to the owner lets the
 * tween end with it.
 */
namespace Platform;

/// <summary>Tweens of places, sizes and looks. Each belongs to the object that it changes.</summary>
public static class TweenTargets
{
    /// <summary>Moves within the parent.</summary>
    public static Tween MoveTo(this Transform t, Vector3 to, float seconds) =>
        Change(t.Owner, seconds, () => t.LocalPosition, v => t.LocalPosition = v, to);

    /// <summary>Moves against the anchors.</summary>
    public static Tween MoveTo(this RectTransform t, Vector2 to, float seconds) =>
        Change(t.Owner, seconds, () => new(t.AnchoredPosition, 0), v => t.AnchoredPosition = new(v.X, v.Y), new(to, 0));

    public static Tween ScaleTo(this Transform t, Vector3 to, float seconds) =>
        Change(t.Owner, seconds, () => t.LocalScale, v => t.LocalScale = v, to);

    public static Tween ScaleTo(this Transform t, float to, float seconds) => t.ScaleTo(new Vector3(to), seconds);

    /// <summary>Turns to local angles, the short way; with <paramref name="fullTurns"/> all the way through the numbers, as for -360 about z.</summary>
    public static Tween RotateTo(this Transform t, Vector3 degrees, float seconds, bool fullTurns = false) =>
        fullTurns
            ? Change(t.Owner, seconds, () => t.LocalEuler, v => t.LocalEuler = v, degrees)
            : t.RotateTo(Turn.Euler(degrees), seconds);

    public static Tween RotateTo(this Transform t, Quaternion to, float seconds) => new Tween(seconds, () =>
    {
        var from = t.LocalRotation;
        return part => t.LocalRotation = Quaternion.Slerp(from, to, part);
    }).Bind(t.Owner);

    /// <summary>Moves in arcs of this height.</summary>
    public static Tween JumpTo(this RectTransform t, Vector2 to, float height, int jumps, float seconds) => new Tween(seconds, () =>
    {
        var from = t.AnchoredPosition;
        // With 2 jumps, progress .25 gives Arc(.5) = 1, the full height, and .5 gives Arc(1) = 0,
        // a landing halfway. The easing has already shaped the progress, so it also paces the
        // jumps.
        return part => t.AnchoredPosition = Vector2.Lerp(from, to, part) + Vector2.UnitY * Arc(part * jumps) * height;
    }).Bind(t.Owner);

    /// <summary>Swells by this much and swings back to the present scale.</summary>
    public static Tween PunchScale(this Transform t, Vector3 by, float seconds, int swings = 3) => new Tween(seconds, () =>
    {
        var from = t.LocalScale;
        // The factor 1 - part shrinks the swings and brings the scale back to the start at the
        // end. With 3 swings, progress .5 gives sin(1.5π) * .5 = -.5, half of the amount inwards.
        return part => t.LocalScale = from + by * (MathF.Sin(part * swings * MathF.PI) * (1 - part));
    }).Bind(t.Owner).Ease(Ease.Linear);

    public static Tween FadeTo(this CanvasGroup group, float alpha, float seconds) =>
        Change(group, seconds, () => new(group.alpha), v => group.alpha = v.X, new(alpha));

    /// <summary>
    /// The colour is read anew at each step and only its alpha replaced, so other changes to red,
    /// green or blue survive.
    /// </summary>
    public static Tween FadeTo(this Graphic graphic, float alpha, float seconds) =>
        Change(graphic, seconds, () => new(graphic.color.A), v => graphic.color = graphic.color with { A = v.X }, new(alpha));

    public static Tween FadeTo(this SpriteRenderer sprite, float alpha, float seconds) =>
        Change(sprite, seconds, () => new(sprite.color.A), v => sprite.color = sprite.color with { A = v.X }, new(alpha));

    public static Tween ColorTo(this Graphic graphic, Color to, float seconds) => new Tween(seconds, () =>
    {
        var from = graphic.color;
        return part => graphic.color = Color.Lerp(from, to, part);
    }).Bind(graphic);

    public static Tween FillTo(this Image image, float amount, float seconds) =>
        Change(image, seconds, () => new(image.fillAmount), v => image.fillAmount = v.X, new(amount));

    /// <summary>
    /// Single numbers travel in X. Progress isn't clamped here, so a curve that overshoots carries
    /// the value past its target for a while.
    /// </summary>
    private static Tween Change(LiveObject owner, float seconds, Func<Vector3> get, Action<Vector3> set, Vector3 to) => new Tween(seconds, () =>
    {
        var from = get();
        return part => set(from + (to - from) * part);
    }).Bind(owner);

    private static float Arc(float jumps)
    {
        // Only the fraction counts, so each whole number is on the ground: .25 gives .75, .5 gives
        // 1.
        var part = jumps - MathF.Floor(jumps);
        return 4 * part * (1 - part);
    }
}
