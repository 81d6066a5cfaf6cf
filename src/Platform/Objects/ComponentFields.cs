/*
 * Picks the fields that CopyPlan copies, going from the class up to Component, whose own switches
 * and owner are left out.
 */
using System.Reflection;

namespace Platform;

/// <summary>The fields of a component class that copies take over.</summary>
internal static class ComponentFields
{
    /// <summary>
    /// DeclaredOnly keeps an inherited field from being yielded twice.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static IEnumerable<FieldInfo> Of(Type type)
    {
        for (var t = type; t != null && t != typeof(Component); t = t.BaseType)
        {
            // The backing field of an automatic property is private, so it is matched by its
            // generated name.
            var templated = t.GetProperties(Own).Where(TemplateMember.IsSet).Select(p => $"<{p.Name}>k__BackingField").ToHashSet();
            foreach (var field in t.GetFields(Own))
                if (IsCopied(field, templated)) yield return field;
        }
    }

    // listeners added by code would call the original's owner
    private static bool IsCopied(FieldInfo f, HashSet<string> templated) =>
        (f.IsPublic || f.IsDefined(typeof(SavedAttribute)) || templated.Contains(f.Name))
        && !typeof(Delegate).IsAssignableFrom(f.FieldType)
        && (!f.IsInitOnly || typeof(UiEventBase).IsAssignableFrom(f.FieldType));
}
