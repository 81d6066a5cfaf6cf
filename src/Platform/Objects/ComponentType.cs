/*
 * Reads a component class by reflection for its order and the callbacks it overrides, and caches
 * the result so that Component.Call can skip the others.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Platform;

/// <summary>What the loop must know of a component class: its order and its overridden callbacks.</summary>
internal sealed record ComponentType(int Order, Callback Callbacks)
{
    private static readonly ConcurrentDictionary<Type, ComponentType> Known = new();

    public static ComponentType Of(Type type) => Known.GetOrAdd(type, Read);

    private static ComponentType Read(Type type)
    {
        var callbacks = Callback.None;
        foreach (var c in Enum.GetValues<Callback>())
        {
            if (c == Callback.None) continue;
            // Each Callback name must match a method of Component. That method's parameter types
            // then pick the same signature in the subclass, so an overload with other parameters
            // isn't taken.
            var method = typeof(Component).GetMethod(c.ToString(), BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
            var parameters = method!.GetParameters().Select(p => p.ParameterType).ToArray();
            var own = type.GetMethod(c.ToString(), BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, parameters);
            if (own!.DeclaringType != typeof(Component)) callbacks |= c;
        }
        return new ComponentType(type.GetCustomAttribute<OrderAttribute>()?.Value ?? 0, callbacks);
    }
}
