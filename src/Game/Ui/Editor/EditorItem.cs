namespace HV;

/// <summary>A competition, team, kit or player in the data editor. Each page's template has the parts that the page fills.</summary>
public sealed class EditorItem : Component
{
    private const float LayoutSeconds = .1f;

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

    /// <summary>A shirt is a model, and would be drawn through the button on it.</summary>
    internal void KeepButtonFree()
    {
        if (iconBg.GetInChildren<UIJersey>() is not { IsOn: true } shirt) return;
        shirt.exclude = address.btn_editor!.Owner.Rect;
        Run(MonoHelper.delayAction(LayoutSeconds, shirt.UpdateCullInfo));
    }
}
