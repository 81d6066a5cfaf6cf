/*
 * Finds components and child objects by walking the tree, and adds or removes components. Searches
 * go depth first in list order, so the earliest match wins, and a search for one thing returns
 * null when nothing fits. Both ways of adding go through AddSleeping, which sets the owner before
 * anything can wake the component.
 */
namespace Platform;

public sealed partial class SceneObject
{
    /// <summary>The first component of the type on this object.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var c in components)
            if (c is T t) return t;
        return null;
    }

    public Component? Get(Type type) => components.Find(type.IsInstanceOfType);

    /// <summary>Looks here first, then below, depth first, inactive objects too.</summary>
    public T? GetInChildren<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.GetInChildren<T>() is { } found) return found;
        return null;
    }

    public T? GetInParents<T>() where T : class
    {
        for (var o = this; o != null; o = o.Parent)
            if (o.Get<T>() is { } found) return found;
        return null;
    }

    public List<T> GetAll<T>(bool inactive = true) where T : class
    {
        var found = new List<T>();
        AddAll(found, inactive);
        return found;
    }

    public T Add<T>() where T : Component, new()
    {
        var c = new T();
        Add(c);
        return c;
    }

    public Component Add(Component c)
    {
        AddSleeping(c);
        // On an inactive object the component stays asleep until RefreshActivity reaches it.
        if (Active)
        {
            c.WakeUp();
            c.Refresh();
        }
        return c;
    }

    /// <summary>The child at a path of names joined by slashes.</summary>
    public SceneObject? Find(string slashPath)
    {
        var o = this;
        // Split yields ranges into the path, so "a/b" looks for child a here and then for b below
        // it, without making new strings.
        foreach (var name in slashPath.AsSpan().Split('/'))
        {
            o = o.Child(slashPath.AsSpan(name));
            if (o == null) return null;
        }
        return o;
    }

    private SceneObject? Child(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
            if (name.SequenceEqual(child.Name)) return child;
        return null;
    }

    /// <summary>The first object of the name: this one, then all below, depth first.</summary>
    public SceneObject? FindDeep(string name)
    {
        if (Name == name) return this;
        foreach (var child in children)
            if (child.FindDeep(name) is { } found) return found;
        return null;
    }

    internal void AddSleeping(Component c)
    {
        c.Owner = this;
        components.Add(c);
    }

    /// <summary>
    /// The component leaves the list last, so Get can still find it while it is being switched off
    /// and killed.
    /// </summary>
    internal void Remove(Component c)
    {
        if (c.Dead) return;
        c.Enabled = false;
        c.Kill();
        components.Remove(c);
    }

    private void AddAll<T>(List<T> found, bool inactive) where T : class
    {
        // Tests only the object's own switch: a switched-off object drops out with its whole
        // subtree, but a search started below a switched-off parent still finds components.
        if (!inactive && !activeSelf) return;
        foreach (var c in components)
            if (c is T t) found.Add(t);
        foreach (var child in children) child.AddAll(found, inactive);
    }
}
