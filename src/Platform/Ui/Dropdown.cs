namespace Platform;

/// <summary>A field that opens a list to choose from.</summary>
public class Dropdown : Selectable, IPointerClick
{
    [Saved] private int current;

    public List<string> options = [];

    /// <summary>Shows the chosen option.</summary>
    public Label? caption;

    /// <summary>The list, switched off until it opens; it holds a scroll view whose content's first child is the model of an item.</summary>
    public SceneObject? list;

    public readonly UiEvent<int> onChange = new();

    [Template]
    public int value
    {
        get => current;
        set => current = value;
    }

    public void SetQuiet(int index) => current = index;
    public virtual void OnPointerClick(Pointer p) { }
    public void Open() { }
    public void Hide() { }
}
