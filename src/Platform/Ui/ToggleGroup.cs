namespace Platform;

/// <summary>Of the toggles that name this group only one is on.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> members = [];

    /// <summary>A click on the chosen one switches it off.</summary>
    public bool allowOff;

    internal void Join(Toggle toggle) => members.Add(toggle);
    internal void Leave(Toggle toggle) => members.Remove(toggle);

    internal void SwitchOthersOff(Toggle chosen)
    {
        foreach (var toggle in members.ToArray())
            if (toggle != chosen) toggle.isOn = false;
    }
}
