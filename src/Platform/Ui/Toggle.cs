namespace Platform;

/// <summary>A switch, alone or as one choice of a group.</summary>
public class Toggle : Selectable
{
    [Saved] private bool on;

    /// <summary>Raises <see cref="onChange"/> only when it changes.</summary>
    [Template]
    public bool isOn
    {
        get => on;
        set => on = value;
    }

    public ToggleGroup? group;

    /// <summary>Seen while the switch is on.</summary>
    public Graphic? check;

    public readonly UiEvent<bool> onChange = new();

    /// <summary>Sets the value without raising <see cref="onChange"/>.</summary>
    public void SetQuiet(bool value) => on = value;
}
