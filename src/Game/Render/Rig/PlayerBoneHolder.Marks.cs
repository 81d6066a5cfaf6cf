/*
 * Turns the two selection marks and holds the hero's mark just above the ground in every frame.
 * Marks that are null are skipped, so Update may run before FindMarks has looked for them.
 */
namespace Common;

public partial class PlayerBoneHolder
{
    private const float HeroMarkHeight = .01f;

    public Transform? selectedMark2 { get; set; }
    public Transform? selectedMark { get; set; }
    public Transform? heroMark { get; set; }

    protected override void OnEnable() => heroMark?.Owner.SetActive(false);

    protected override void Update()
    {
        Spin(selectedMark);
        Spin(selectedMark2);
        // Writes the position only when the height has changed, as when the body that carries the
        // mark rises.
        if (heroMark != null && heroMark.Position is var p && p.Y != HeroMarkHeight) heroMark.Position = p with { Y = HeroMarkHeight };
    }

    /// <summary>
    /// A mark that was set before is kept, and is neither looked up nor hidden here.
    /// </summary>
    private void FindMarks()
    {
        selectedMark2 ??= Hidden("selected2");
        selectedMark ??= Hidden("selected");
    }

    private Transform? Hidden(string name)
    {
        var mark = Owner.Find(name);
        mark?.SetActive(false);
        return mark?.Transform;
    }

    /// <summary>Once round a second.</summary>
    private static void Spin(Transform? mark)
    {
        if (mark != null) mark.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, Clock.Delta * MathF.Tau);
    }
}
