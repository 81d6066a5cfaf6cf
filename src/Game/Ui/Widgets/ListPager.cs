namespace HV;

/// <summary>Turns a list by nearly as much as is seen of it.</summary>
public sealed class ListPager : Component
{
    private const float Step = .8f;

    public ScrollView? view;

    /// <param name="way">1 leads down or to the right, -1 back.</param>
    public void Turn(int way)
    {
        var axis = view!.vertical ? 1 : 0;
        var seen = view.viewport!.Size[axis];
        var hidden = view.content.Size[axis] - seen;
        if (hidden <= 0) return;
        var share = (view.vertical ? -way : way) * Step * seen / hidden;
        view.SetNormalizedPosition(Math.Clamp(view.Normalized[axis] + share, 0, 1), axis);
    }
}
