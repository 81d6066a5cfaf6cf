namespace HV;

/// <summary>Turns a list by nearly as much as is seen of it.</summary>
public sealed class ListPager : Component
{
    private const float Step = .8f;

    public ScrollView? view;
    public KeyHints? hints;

    private int Axis => view!.vertical ? 1 : 0;

    /// <param name="way">1 leads down or to the right, -1 back.</param>
    public void Turn(int way)
    {
        var axis = Axis;
        var seen = view!.viewport!.Size[axis];
        var hidden = view.content.Size[axis] - seen;
        if (hidden <= 0) return;
        var share = (view.vertical ? -way : way) * Step * seen / hidden;
        view.SetNormalizedPosition(Math.Clamp(view.Normalized[axis] + share, 0, 1), axis);
    }

    /// <summary>By now the list is filled.</summary>
    protected override void Start()
    {
        Canvas.ForceLayout();
        if (view!.content.Size[Axis] <= view.viewport!.Size[Axis] + 1) hints?.HidePageKeys();
    }
}
