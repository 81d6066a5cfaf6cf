namespace Platform;

/// <summary>Of the toggles that name this group only one is on.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> members = [];

    /// <summary>A click on the chosen one switches it off.</summary>
    public bool allowOff;

    internal void Join(Toggle toggle) => members.Add(toggle);
    internal void Leave(Toggle toggle) => members.Remove(toggle);

    /// <summary>Chooses the neighbour of the chosen toggle, in the order of the tree; the ends stay.</summary>
    internal void Turn(int way)
    {
        var inOrder = Owner.GetAll<Toggle>().FindAll(t => t.group == this && t.Usable);
        var next = inOrder.FindIndex(t => t.isOn) + way;
        if (next < 0 || next >= inOrder.Count) return;
        // else Enter would turn back to the tab that had the focus
        if (Focus.Current is Toggle tab && tab.group == this) Focus.Current = inOrder[next];
        FocusKeys.Click(inOrder[next]);
    }

    internal void SwitchOthersOff(Toggle chosen)
    {
        foreach (var toggle in members.ToArray())
            if (toggle != chosen) toggle.isOn = false;
    }
}
