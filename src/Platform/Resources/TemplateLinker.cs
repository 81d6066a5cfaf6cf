using System.Text.RegularExpressions;

namespace Platform;

/// <summary>Binds the references and events of a template to its objects.</summary>
internal sealed partial class TemplateLinker(SceneObject root)
{
    public void Set(Component c, TemplateMember member, string text)
    {
        var parts = text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        if (member.IsEvent) Listen(c, member, parts);
        else if (member.IsReference) member.Set(c, Pick(Locate(text, c.Owner), member.Type));
        else member.Set(c, TemplateValues.ToList(member.Type, [.. parts.SelectMany(p => Several(p, c.Owner, TemplateValues.ItemType(member.Type)!))]));
    }

    /// <summary>An empty reference takes the descendant of its own name.</summary>
    public void BindByName(Component c)
    {
        foreach (var member in Unbound(c))
            if (Below(c.Owner, member.Name).Select(o => Part(o, member.Type)).FirstOrDefault(p => p != null) is { } part) member.Set(c, part);
    }

    public static IEnumerable<TemplateMember> Unbound(Component c) =>
        ComponentClasses.MembersOf(c.GetType()).Values.Where(m => m.IsReference && m.Get(c) == null);

    private void Listen(Component c, TemplateMember member, string[] parts)
    {
        var listeners = member.Get(c) as UiEventBase;
        if (listeners == null) member.Set(c, listeners = (UiEventBase)Activator.CreateInstance(member.Type)!);
        listeners.Bound = Array.ConvertAll(parts, p => Listener(c.Owner, p, listeners.ValueType));
    }

    private TemplateListener Listener(SceneObject from, string text, Type? value)
    {
        if (Call().Match(text) is not { Success: true } call) throw new FormatException($"\"{text}\" is no method");
        var method = call.Groups["method"].Value;
        var argument = call.Groups["argument"] is { Success: true, Value.Length: > 0 } a ? a.Value : null;
        var targets = call.Groups["path"].Success ? At(Locate(call.Groups["path"].Value, from)) : Upwards(from);
        return targets.Select(t => TemplateListener.Bind(t, method, argument, value)).FirstOrDefault(l => l != null)
            ?? throw new FormatException($"nothing has a method for \"{text}\"");
    }

    private static IEnumerable<LiveObject> At(SceneObject o) => [.. o.Components, o];

    private static IEnumerable<LiveObject> Upwards(SceneObject? o)
    {
        for (; o != null; o = o.Parent)
            foreach (var c in o.Components) yield return c;
    }

    private IEnumerable<object> Several(string path, SceneObject from, Type type)
    {
        if (!path.EndsWith("/*", StringComparison.Ordinal)) return [Pick(Locate(path, from), type)];
        return Locate(path[..^2], from).Children.Select(child => Part(child, type)).OfType<object>();
    }

    private static object Pick(SceneObject o, Type type) => Part(o, type) ?? throw new FormatException($"{o.Path} has no {type.Name}");

    private static object? Part(SceneObject o, Type type)
    {
        if (type == typeof(SceneObject)) return o;
        return typeof(Transform).IsAssignableFrom(type) ? type.IsInstanceOfType(o.Transform) ? o.Transform : null : o.Get(type);
    }

    /// <summary>Looks from the component's object, then from the root, then for the only object of that name.</summary>
    private SceneObject Locate(string path, SceneObject from)
    {
        if (path == ".") return from;
        if (path.StartsWith("Assets/", StringComparison.Ordinal))
            return Assets.Load<SceneObject>(path) ?? throw new FormatException($"there is no template \"{path}\"");
        return from.Find(path) ?? root.Find(path) ?? Only(from, path) ?? Only(root, path) ?? throw new FormatException($"nothing is called \"{path}\"");
    }

    private static SceneObject? Only(SceneObject top, string path)
    {
        var slash = path.IndexOf('/');
        var first = Below(top, slash < 0 ? path : path[..slash]);
        var found = (slash < 0 ? first : first.Select(o => o.Find(path[(slash + 1)..])).OfType<SceneObject>()).ToList();
        return found.Count <= 1 ? found.FirstOrDefault() : throw new FormatException($"{found.Count} objects are called \"{path}\"");
    }

    /// <summary>The object itself and all below it that have this name, depth first.</summary>
    public static IEnumerable<SceneObject> Below(SceneObject o, string name)
    {
        if (o.Name == name) yield return o;
        foreach (var child in o.Children)
            foreach (var found in Below(child, name)) yield return found;
    }

    [GeneratedRegex(@"^(?:(?<path>.+)\.)?(?<method>\w+)(?:\((?<argument>.*)\))?$")]
    private static partial Regex Call();
}
