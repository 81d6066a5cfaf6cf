namespace Platform;

public sealed partial class SceneObject
{
    private static readonly Stack<List<Component>> Spare = [];

    private bool activeSelf = true;

    /// <summary>The object's own switch.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>Switched on together with all above it, and not part of a sleeping template.</summary>
    public bool Active => activeSelf && ActiveAbove;

    /// <summary>A template: nothing below wakes until it is cloned.</summary>
    internal bool Asleep { get; set; }

    private bool ActiveAbove => Parent?.Active ?? !Asleep;

    public void SetActive(bool value)
    {
        if (activeSelf == value) return;
        activeSelf = value;
        if (ActiveAbove) RefreshActivity();
    }

    /// <summary>Wakes and switches everything below in two passes, parents first: every Awake before any OnEnable.</summary>
    internal void RefreshActivity() => RefreshActivity([this]);

    /// <summary>As for one tree: all trees wake before anything in them is enabled.</summary>
    internal static void RefreshActivity(ReadOnlySpan<SceneObject> trees)
    {
        var below = Spare.Count > 0 ? Spare.Pop() : [];
        foreach (var tree in trees) tree.Collect(below);
        // callbacks may switch anything, so each component asks anew
        foreach (var c in below)
            if (c.Owner.Active) c.WakeUp();
        foreach (var c in below) c.Refresh();
        below.Clear();
        Spare.Push(below);
    }

    private void Collect(List<Component> into)
    {
        into.AddRange(components);
        foreach (var child in children)
            if (child.activeSelf) child.Collect(into);
    }
}
