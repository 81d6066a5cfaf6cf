using System.Reflection;

namespace Platform;

/// <summary>A field or property of a component class that templates may set.</summary>
internal sealed class TemplateMember
{
    private const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;

    private readonly FieldInfo? asField;
    private readonly PropertyInfo? asProperty;

    private TemplateMember(FieldInfo field) => (asField, Name, Type) = (field, field.Name, field.FieldType);
    private TemplateMember(PropertyInfo property) => (asProperty, Name, Type) = (property, property.Name, property.PropertyType);

    public string Name { get; }
    public Type Type { get; }

    public bool IsEvent => typeof(UiEventBase).IsAssignableFrom(Type);
    public bool IsReference => IsReferenceType(Type);

    public bool IsOptional
    {
        get
        {
            if (((MemberInfo?)asField ?? asProperty)!.IsDefined(typeof(OptionalAttribute))) return true;
            var nullability = new NullabilityInfoContext();
            return (asField != null ? nullability.Create(asField) : nullability.Create(asProperty!)).ReadState == NullabilityState.Nullable;
        }
    }

    public static bool IsReferenceType(Type type) =>
        type == typeof(SceneObject) || typeof(Component).IsAssignableFrom(type) || typeof(Transform).IsAssignableFrom(type);

    public static Dictionary<string, TemplateMember> Of(Type type)
    {
        var members = new Dictionary<string, TemplateMember>(StringComparer.Ordinal);
        foreach (var f in type.GetFields(Public))
            if (!typeof(Delegate).IsAssignableFrom(f.FieldType)) members.TryAdd(f.Name, new TemplateMember(f));
        foreach (var p in type.GetProperties(Public))
            if (IsSet(p)) members.TryAdd(p.Name, new TemplateMember(p));
        return members;
    }

    /// <summary>Marked, or written in lower case as fields are.</summary>
    public static bool IsSet(PropertyInfo p) =>
        p.IsDefined(typeof(TemplateAttribute)) || char.IsLower(p.Name[0]) && p.SetMethod is { IsPublic: true };

    public object? Get(Component c) => asField != null ? asField.GetValue(c) : asProperty!.GetValue(c);

    public void Set(Component c, object? value)
    {
        if (asField != null) asField.SetValue(c, value);
        else asProperty!.SetValue(c, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }
}
