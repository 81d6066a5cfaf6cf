namespace HV;

/// <summary>Shows a text while the pointer rests on its object's collider.</summary>
public sealed class PlayerDebugInfoProp : Component
{
    private const float Sight = 300;

    private readonly List<Hit> hits = [];
    private bool pointedAt;

    /// <summary>Has a label below it.</summary>
    public SceneObject? Hint { get; set; }

    public string Text { get; set; } = "";

    protected override void Update()
    {
        if (Hint == null || Camera.Main is not { } camera) return;
        Physics.Ray(camera.ToRay(Input.Pointer), Sight, -1, hits);
        if (hits.Exists(hit => hit.Object == Owner) == pointedAt) return;
        pointedAt = !pointedAt;
        var label = Hint.GetAll<Label>()[0];
        if (pointedAt) label.text = Text;
        // the pointer may have gone straight on to another man
        if (label.text == Text) Hint.SetActive(pointedAt);
    }
}
