namespace Platform;

/// <summary>Shows the control on its object in one state, whatever the pointer does: for galleries and explanations.</summary>
public sealed class ShownState : Component
{
    public ControlState state;

    protected internal override void OnEnable() => Show(state);
    protected internal override void OnDisable() => Show(null);

    private void Show(ControlState? shown)
    {
        if (Get<Selectable>() is { } control) control.Shown = shown;
    }
}
