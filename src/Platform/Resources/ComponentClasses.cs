using System.Collections.Concurrent;
using System.Reflection;

namespace Platform;

/// <summary>The component classes that templates may name, by their short names.</summary>
internal static class ComponentClasses
{
    private static readonly ConcurrentDictionary<string, Type[]> ByName = new(StringComparer.Ordinal);
    private static readonly ConcurrentDictionary<Type, Dictionary<string, TemplateMember>> Members = new();

    static ComponentClasses() => Add(typeof(Component).Assembly);

    public static void Add(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (type is { IsAbstract: false, IsGenericTypeDefinition: false, IsNestedPrivate: false } && type.IsSubclassOf(typeof(Component)))
                ByName.AddOrUpdate(type.Name, [type], (_, known) => known.Contains(type) ? known : [.. known, type]);
    }

    public static Type[] Named(string name) => ByName.GetValueOrDefault(name, []);

    /// <summary>The class of this name; throws when there is none or several.</summary>
    public static Type Find(string name) => Named(name) switch
    {
        [] => throw new FormatException($"no component is called {name}"),
        [var only] => only,
        var several => throw new FormatException($"{name} may mean {string.Join(" or ", several.Select(t => t.FullName))}"),
    };

    public static Dictionary<string, TemplateMember> MembersOf(Type type) => Members.GetOrAdd(type, TemplateMember.Of);
}
