namespace Platform;

/// <summary>A named thing in a scene: a place in the tree, a transform and components.</summary>
public sealed partial class SceneObject : LiveObject
{
    [ThreadStatic] private static bool makingTemplate;

    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];

    /// <param name="ui">True for an object that lies in a canvas and has a <see cref="RectTransform"/>.</param>
    public SceneObject(string name, SceneObject? parent = null, bool ui = false) : this(name, ui)
    {
        if (parent != null) PutBelow(parent);
        else if (makingTemplate) Asleep = true;
        else Scenes.Adopt(this);
    }

    private SceneObject(string name, bool ui)
    {
        Name = name;
        Transform = ui ? new RectTransform(this) : new Transform(this);
    }

    /// <summary>Ends with this frame.</summary>
    internal bool Dying { get; private set; }

    public string Name { get; set; }
    public int Layer { get; set; }
    public Transform Transform { get; }

    /// <summary>The transform of an object in a canvas.</summary>
    public RectTransform Rect => (RectTransform)Transform;

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>The scene of the topmost object; none for sleeping templates.</summary>
    public Scene? Scene => Parent == null ? OwnScene : Parent.Scene;
    internal Scene? OwnScene { get; set; }

    /// <summary>The names from the top down to this object.</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null) return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
        }
    }

    /// <summary>Moves this object below another; with <paramref name="keepWorld"/> it stays where it is seen.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = false)
    {
        if (parent == Parent) return;
        for (var up = parent; up != null; up = up.Parent)
            if (up == this) throw new InvalidOperationException($"{Path} can't be put below itself.");

        var wasActive = Active;
        var (position, rotation, size) = (Transform.Position, Transform.Rotation, Transform.WorldScale);
        Tell(Callback.OnParentChanging, static c => c.OnParentChanging());
        Detach();
        if (parent == null) Scenes.Adopt(this);
        else Attach(parent, parent.children.Count);
        Transform.MarkPlaceChanged();
        if (keepWorld)
        {
            Transform.KeepScale(size);
            Transform.Rotation = rotation;
            Transform.Position = position;
        }
        if (Active != wasActive) RefreshActivity();
        Tell(Callback.OnParentChanged, static c => c.OnParentChanged());
    }

    /// <summary>Keeps this object when scenes change.</summary>
    public void Persist()
    {
        if (Parent != null) SetParent(null, true);
        Scenes.Keep(this);
    }

    /// <summary>Ends this object and all below it when the frame is over.</summary>
    public void Destroy()
    {
        if (Dying) return;
        Dying = true;
        Loop.Bury(this);
    }

    /// <summary>An awake copy of this object; references inside the tree point into the copy.</summary>
    public SceneObject Clone(SceneObject? parent = null) => Cloner.Copy(this, parent, awake: true);

    /// <summary>An object with the same name, switches and place, still without parent, children and components.</summary>
    internal static SceneObject CopyShell(SceneObject from)
    {
        var copy = new SceneObject(from.Name, from.Transform is RectTransform) { Layer = from.Layer, activeSelf = from.activeSelf };
        copy.Transform.TakePlace(from.Transform);
        return copy;
    }

    /// <summary>An object that is part of a template or will be.</summary>
    internal static SceneObject Sleeping(string name, bool ui) => new(name, ui) { Asleep = true };

    /// <summary>Objects that the function makes without a parent sleep, as templates do.</summary>
    internal static T AsTemplate<T>(Func<T> make)
    {
        var before = makingTemplate;
        makingTemplate = true;
        try
        {
            return make();
        }
        finally
        {
            makingTemplate = before;
        }
    }

    /// <summary>Brings a finished tree to its place and wakes it there.</summary>
    internal void Settle(SceneObject? parent, bool awake)
    {
        if (parent != null) PutBelow(parent);
        else if (awake && !makingTemplate) Scenes.Adopt(this);
        else Asleep = true;
        if (Active) RefreshActivity();
    }

    /// <summary>Leaves its parent and sleeps in a scene that has not started yet.</summary>
    internal void Enter(Scene scene)
    {
        Detach();
        Asleep = true;
        Scenes.Put(this, scene);
        Transform.MarkPlaceChanged();
    }

    internal void PutBelow(SceneObject parent) => Attach(parent, parent.children.Count);

    internal void Kill()
    {
        if (Dead) return;
        SetActive(false);
        KillTree();
        Detach();
    }

    private void KillTree()
    {
        foreach (var child in children.ToArray()) child.KillTree();
        for (var i = 0; i < components.Count; i++) components[i].Kill();
        Dead = true;
    }

    private void Attach(SceneObject parent, int index)
    {
        Parent = parent;
        OwnScene = null;
        parent.children.Insert(index, this);
    }

    private void Detach()
    {
        if (Parent == null) Scenes.Release(this);
        else Parent.children.Remove(this);
        Parent = null;
    }

    private void Tell(Callback callback, Action<Component> call)
    {
        foreach (var c in components.ToArray())
            if (c.IsOn && (c.Type.Callbacks & callback) != 0) Faults.Guard(c, callback.ToString(), () => call(c));
        foreach (var child in children.ToArray()) child.Tell(callback, call);
    }
}
