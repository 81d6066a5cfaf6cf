namespace Platform;

/// <summary>A field that opens a list to choose from.</summary>
public partial class Dropdown : Selectable, IPointerClick
{
    [Saved] private int current;

    public List<string> options = [];

    /// <summary>Shows the chosen option.</summary>
    public Label? caption;

    /// <summary>Points down, and up while the list is open.</summary>
    public Icon? arrow;

    /// <summary>The light plate that is seen while the list is open.</summary>
    public Graphic? plate;

    /// <summary>
    /// The list, switched off until it opens.
    /// It holds a scroll view; the first child of its content is the model of all items: a toggle with a label.
    /// </summary>
    public SceneObject? list;

    public readonly UiEvent<int> onChange = new();

    static Dropdown() => Loop.OnReset(static () => Opened = null);

    /// <summary>The place of the chosen option. Raises <see cref="onChange"/> only when it changes.</summary>
    [Template]
    public int value
    {
        get => current;
        set
        {
            if (current == value) return;
            SetQuiet(value);
            onChange.Invoke(current);
        }
    }

    /// <summary>The one whose list is open; it is drawn above everything else and takes all clicks.</summary>
    internal static Dropdown? Opened
    {
        get => field is { IsOn: true } ? field : null;
        private set;
    }

    public void SetQuiet(int index)
    {
        current = index;
        ShowChoice();
    }

    /// <summary>Opens the list, or closes it when it is open.</summary>
    public virtual void OnPointerClick(Pointer p)
    {
        if (Opened == this) Hide();
        else if (Usable) Open();
    }

    protected internal override void OnEnable()
    {
        ShowChoice();
        ShowOpen(false);
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        if (list is { ActiveSelf: true }) Hide();
    }

    private void ShowChoice()
    {
        if (caption.Alive()) caption.text = current >= 0 && current < options.Count ? options[current] : "";
    }
}
