namespace HV;

/// <summary>A competition, team, kit or player in the data editor. Each page's template has the parts that the page fills.</summary>
public sealed class EditorItem : Component
{
    /// <summary>The room for the picture.</summary>
    public SceneObject iconBg = null!;

    /// <summary>Takes the picture's web address; the field is hidden until its button is pressed.</summary>
    public EditorField address = null!;

    public Image? icon;
    public RawImage? photo;
    public EditorField? NameBg, NameAbbrBg, coatNum;
    public SceneObject? pos;
    public StringID? kitName;

    /// <summary>What it stands for now: a picture may arrive when that is something else.</summary>
    internal object? Shown { get; set; }

    internal RectF Room => iconBg.Rect.Rect;
}
