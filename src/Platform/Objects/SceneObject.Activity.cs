namespace Platform;

public sealed partial class SceneObject
{
    private bool activeSelf = true;

    /// <summary>The object's own switch.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>Switched on together with all above it, and not part of a sleeping template.</summary>
    public bool Active => activeSelf && (Parent?.Active ?? !Asleep);

    /// <summary>A template: nothing below wakes until it is cloned.</summary>
    internal bool Asleep { get; set; }

    public void SetActive(bool value)
    {
        if (activeSelf == value) return;
        activeSelf = value;
        RefreshActivity();
    }

    /// <summary>Wakes and switches everything below in two passes, parents first: every Awake before any OnEnable.</summary>
    internal void RefreshActivity()
    {
        var below = new List<Component>();
        Collect(below);
        foreach (var c in below)
            if (c.Owner.Active) c.WakeUp();
        foreach (var c in below) c.Refresh();
    }

    private void Collect(List<Component> into)
    {
        into.AddRange(components);
        foreach (var child in children)
            if (child.activeSelf) child.Collect(into);
    }
}
