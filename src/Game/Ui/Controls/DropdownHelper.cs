namespace HV;

/// <summary>A drop-down whose list opens at the chosen option.</summary>
public sealed class DropdownHelper : Dropdown
{
    // the very foot would count as not scrolled yet
    private const float Lowest = .001f;

    public override void OnPointerClick(Pointer p)
    {
        base.OnPointerClick(p);
        if (!Usable || options.Count < 2 || list is not { Active: true } || list.GetInChildren<ScrollView>() is not { } view) return;
        Canvas.ForceLayout();
        view.Normalized = view.Normalized with { Y = MathF.Max(Lowest, 1 - value / (options.Count - 1f)) };
    }
}
