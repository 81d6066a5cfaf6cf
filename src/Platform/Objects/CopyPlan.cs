/*
 * Compiles and caches two delegates for each component class: one makes an instance, the other
 * copies the fields that ComponentFields yields. Build turns each field into an expression through
 * Step and Copied, while CopyListeners runs during the copy itself. The CopyMap must already know
 * the whole tree when Fill runs, or references would keep pointing into the source.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Platform;

/// <summary>Compiled code that makes a component of one class and fills it from another.</summary>
internal sealed record CopyPlan(Func<Component> Make, Action<Component, Component, CopyMap> Fill)
{
    private static readonly ConcurrentDictionary<Type, CopyPlan> Known = new();

    public static CopyPlan Of(Type type) => Known.GetOrAdd(type, Build);

    private static CopyPlan Build(Type type)
    {
        var from = Expression.Parameter(typeof(Component));
        var to = Expression.Parameter(typeof(Component));
        var map = Expression.Parameter(typeof(CopyMap));
        var steps = ComponentFields.Of(type).Select(f => Step(f, from, to, map)).Append(Expression.Empty());
        // The class needs a constructor without parameters. It runs first, so its initial values
        // remain in fields that are not copied.
        return new CopyPlan(
            Expression.Lambda<Func<Component>>(Expression.New(type)).Compile(),
            Expression.Lambda<Action<Component, Component, CopyMap>>(Expression.Block(steps), from, to, map).Compile());
    }

    private static Expression Step(FieldInfo field, Expression from, Expression to, Expression map)
    {
        var source = Expression.Field(Expression.Convert(from, field.DeclaringType!), field);
        var target = Expression.Field(Expression.Convert(to, field.DeclaringType!), field);
        if (!typeof(UiEventBase).IsAssignableFrom(field.FieldType))
            return Expression.Assign(target, Copied(source, field.FieldType, map));

        var listeners = Expression.Call(typeof(CopyPlan), nameof(CopyListeners), null, source, target, map);
        // A read-only event can't be assigned, so the one made by the constructor gets the
        // listeners in place.
        return field.IsInitOnly ? listeners : Expression.Assign(target, Expression.Convert(listeners, field.FieldType));
    }

    private static Expression Copied(Expression value, Type type, Expression map)
    {
        if (type.IsValueType || type == typeof(string)) return value;
        if (typeof(LiveObject).IsAssignableFrom(type)) return Expression.Call(map, nameof(CopyMap.Live), [type], value);
        if (typeof(Transform).IsAssignableFrom(type)) return Expression.Call(map, nameof(CopyMap.Place), [type], value);
        // Here the value's type at run time decides: a list of components from the tree becomes a
        // new list of their copies, while a dictionary stays shared.
        return Expression.Convert(Expression.Call(map, nameof(CopyMap.Any), null, value), type);
    }

    private static UiEventBase? CopyListeners(UiEventBase? from, UiEventBase? to, CopyMap map)
    {
        // Without a source event the target keeps what its constructor made.
        if (from == null) return to;
        to ??= (UiEventBase)Activator.CreateInstance(from.GetType())!;
        to.Bound = from.Bound.Length == 0 ? [] : Array.ConvertAll(from.Bound, l => l.CopiedWith(map));
        return to;
    }
}
