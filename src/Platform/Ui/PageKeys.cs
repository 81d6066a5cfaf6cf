namespace Platform;

/// <summary>Q and E, or the shoulder buttons, turn tabs, months and rounds: the toggles of the group on this object, or two buttons.</summary>
public sealed class PageKeys : Component
{
    public Selectable? less;
    public Selectable? more;

    protected internal override void Update()
    {
        if (Focus.Blocked || InputField.Typing != null || !Focus.IsInScope(this)) return;
        if (Took('q') || Took(Keys.PadLeftShoulder)) Turn(-1);
        if (Took('e') || Took(Keys.PadRightShoulder)) Turn(1);
    }

    private static bool Took(int key)
    {
        if (!Input.State.WentDown(key)) return false;
        Input.State.Use(key);
        return true;
    }

    private void Turn(int way)
    {
        if (Get<ToggleGroup>() is { } group) group.Turn(way);
        else FocusKeys.Click(way < 0 ? less : more);
    }
}
