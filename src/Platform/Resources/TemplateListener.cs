using System.Reflection;

namespace Platform;

/// <summary>A method that a template binds to an event, with fixed arguments or with the event's value.</summary>
internal sealed record TemplateListener(LiveObject Target, MethodInfo Method, object?[] Arguments, bool TakesValue)
{
    public void Call(object? value)
    {
        if (!Target.Alive()) return;
        try
        {
            Method.Invoke(Target, BindingFlags.DoNotWrapExceptions, null, TakesValue ? [value] : Arguments, null);
        }
        catch (Exception e)
        {
            Faults.Report(Target as Component, Method.Name, e);
        }
    }

    public TemplateListener CopiedWith(CopyMap map) => this with { Target = map.Live(Target)! };

    /// <summary>Binds a public method by name; null when the target has none that fits.</summary>
    /// <param name="argument">The text of a fixed argument.</param>
    /// <param name="value">The type of the event's value, which the method may take.</param>
    public static TemplateListener? Bind(LiveObject target, string method, string? argument, Type? value)
    {
        var named = target.GetType().GetMethods().Where(m => m.Name == method && m.DeclaringType != typeof(object)).ToList();
        if (argument != null)
        {
            var fixedOne = named.Find(static m => m.GetParameters().Length == 1);
            return fixedOne == null ? null : new(target, fixedOne, [TemplateValues.Read(argument, fixedOne.GetParameters()[0].ParameterType)], false);
        }
        if (value != null && named.Find(m => m.GetParameters() is [var p] && p.ParameterType.IsAssignableFrom(value)) is { } taking)
            return new(target, taking, [], true);
        var plain = named.Find(static m => m.GetParameters().All(static p => p.HasDefaultValue));
        return plain == null ? null : new(target, plain, Array.ConvertAll(plain.GetParameters(), static p => p.DefaultValue), false);
    }
}
