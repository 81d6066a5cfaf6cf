namespace Platform;

/// <summary>What stands for what in a copied tree.</summary>
internal sealed class CopyMap
{
    private readonly Dictionary<LiveObject, LiveObject> copies = new(ReferenceEqualityComparer.Instance);

    /// <summary>Components with their copies, in tree order.</summary>
    public List<(Component From, Component To)> Components { get; } = [];

    public void Add(SceneObject from, SceneObject to) => copies.Add(from, to);

    public void Add(Component from, Component to)
    {
        copies.Add(from, to);
        Components.Add((from, to));
    }

    public void Clear()
    {
        copies.Clear();
        Components.Clear();
    }

    /// <summary>The copy of what lies inside the tree; anything outside stands for itself.</summary>
    public T? Live<T>(T? o) where T : LiveObject => o != null && copies.TryGetValue(o, out var copy) ? (T)copy : o;

    public T? Place<T>(T? t) where T : Transform => t == null ? null : (T)Live(t.Owner)!.Transform;

    /// <summary>A value of any type: references are re-pointed, lists copied, everything else is shared.</summary>
    public object? Any(object? value) => value switch
    {
        LiveObject o => Live(o),
        Transform t => Place(t),
        Array a => Items(a),
        IList { IsFixedSize: false } l => Items(l),
        _ => value,
    };

    private Array Items(Array from)
    {
        var to = (Array)from.Clone();
        if (from.Rank > 1 || IsPlain(from.GetType().GetElementType()!)) return to;
        for (var i = 0; i < to.Length; i++) to.SetValue(Any(from.GetValue(i)), i);
        return to;
    }

    private IList Items(IList from)
    {
        var to = (IList)Activator.CreateInstance(from.GetType())!;
        foreach (var item in from) to.Add(Any(item));
        return to;
    }

    private static bool IsPlain(Type type) => type.IsValueType || type == typeof(string);
}
