namespace HV;

/// <summary>Shows a gesture: a trail runs over the pitch, again and again, and a hand follows its head. The way is its line, or its parent's x axis.</summary>
public sealed class TutorialHint : Component
{
    /// <summary>The hand rests at the start, draws, and stays away until the trail has faded.</summary>
    private const float RestSeconds = .35f, DrawSeconds = .9f, FadeSeconds = .75f;

    private const float Bend = .15f, ClickAbove = 25, ClickSeconds = .6f;

    public Icon hint2D = null!;
    public SceneObject hint2DZoom = null!, hint2DSlide = null!;

    /// <summary>Runs along the way and carries the trail.</summary>
    public Transform hint_joint = null!;

    public TrailRenderer trail = null!;

    private float drawn;

    public HintType Type { get; set; } = HintType.None;

    /// <summary>How far the way bows to the side; 0 is straight.</summary>
    public float Curve { get; set; }

    /// <summary>Where the pitch shows this line already, the trail and the hand run on it.</summary>
    public KickHint? Line { get; set; }

    public Action? OnAnimCycleEndAction { get; set; }

    private bool ShowsHand => Type is HintType.Normal or HintType.Item;

    public void ShowArrow(Vector3 start, Vector3 end, float curve)
    {
        Curve = curve;
        Type = HintType.Normal;
        var way = Transform.Parent!;
        way.Position = start;
        way.Rotation = Turn.LookAlong(end - start) * Turn.Euler(0, -90, 0);
        way.LocalScale = new Vector3(Vector3.Distance(start, end), 1, 1);
        ResetHand();
        Owner.SetActive(true);
        StopRoutines();
        Run(Cycles());
    }

    public void ShowClick(Vector3 pos)
    {
        ResetHand();
        hint2D.Owner.SetActive(true);
        PointAt(pos, ClickAbove);
        hint2D.Transform.ScaleTo(.8f, ClickSeconds / 2).Loop(yoyo: true);
    }

    public void HideTutorial()
    {
        Owner.SetActive(false);
        hint2D.Owner.SetActive(false);
    }

    protected override void LateUpdate()
    {
        if (!ShowsHand) return;
        // the line follows a running mate
        MoveTo(drawn);
        PointAt(trail.Transform.Position, above: 0);
    }

    protected override void OnDisable()
    {
        foreach (var picture in (SceneObject[])[hint2D.Owner, hint2DZoom, hint2DSlide])
            if (picture.Alive()) picture.SetActive(false);
    }

    private IEnumerator Cycles()
    {
        // the end of a cycle may hide it
        while (Owner.ActiveSelf)
        {
            OnResetTrail();
            OnActiveHint();
            yield return new WaitSeconds(RestSeconds);
            while (drawn < 1)
            {
                yield return null;
                drawn = MathF.Min(1, drawn + Clock.Delta / DrawSeconds);
            }
            yield return new WaitSeconds(FadeSeconds);
            OnAnimCycleEnd();
        }
    }

    private void MoveTo(float part)
    {
        if (Line is { Owner.Active: true } line) hint_joint.Position = line.At(part);
        else hint_joint.LocalPosition = new Vector3(part, 0, Curve * Transform.Parent!.LocalScale.X * Bend * MathF.Sin(part * MathF.PI));
    }

    private void OnResetTrail()
    {
        drawn = 0;
        MoveTo(drawn);
        trail.Clear();
    }

    private void OnActiveHint()
    {
        trail.emitting = true;
        hint2D.Owner.SetActive(ShowsHand);
        hint2DZoom.SetActive(Type == HintType.Zoom);
        hint2DSlide.SetActive(Type == HintType.SlideCamera);
    }

    private void OnAnimCycleEnd()
    {
        trail.emitting = false;
        OnAnimCycleEndAction?.Invoke();
    }

    private void ResetHand()
    {
        Tween.Of(hint2D.Transform).Kill();
        hint2D.Transform.LocalScale = Vector3.One;
        hint2D.color = Color.White;
    }

    private void PointAt(Vector3 place, float above)
    {
        if (CameraSetting.ControlCamera is not { Enabled: true } camera) return;
        var seen = camera.ToScreen(place);
        var gameview = hint2D.Owner.Parent!.Rect;
        hint2D.Rect.AnchoredPosition = gameview.ToLocal(new Vector2(seen.X, seen.Y)) - gameview.Rect.Center + Vector2.UnitY * above;
    }
}
