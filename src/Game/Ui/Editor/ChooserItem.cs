namespace HV;

/// <summary>A line of one of the editor's choosers.</summary>
public sealed class ChooserItem : Component
{
    /// <summary>A button; a toggle where the line only chooses what the next column lists.</summary>
    public Selectable Toggle = null!;

    public Label Text = null!;
    public Image? icon;

    /// <summary>A click shuts the chooser and then tells the choice.</summary>
    internal void Offer(string name, WindowBase chooser, Action choose)
    {
        var button = (Button)Toggle;
        Text.text = name;
        button.onClick.Clear();
        button.onClick.Add(() =>
        {
            chooser.Owner.SetActive(false);
            chooser.OnClose();
            choose();
        });
    }
}
