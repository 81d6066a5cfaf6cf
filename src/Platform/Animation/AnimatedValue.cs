/*
 * Plays one track of a clip on one object. The constructor finds the target and builds its setter
 * once; Set then works out the value for a time and hands it over as a Vector4. Setter knows the
 * object's own properties and leaves other names to Member, which looks for a component's field or
 * property and has Compile make code for it, shared by all instances through a static table.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Platform;

/// <summary>One value of an animated object and how its track changes it.</summary>
internal sealed class AnimatedValue
{
    /// <summary>
    /// Null is stored too, so a member that can't be changed is examined only once.
    /// </summary>
    private static readonly Dictionary<MemberInfo, Action<Component, Vector4>?> Setters = [];

    private static readonly Dictionary<Type, LambdaExpression> Converted = new()
    {
        [typeof(float)] = (Vector4 v) => v.X,
        [typeof(bool)] = (Vector4 v) => v.X > .5f,
        [typeof(Vector2)] = (Vector4 v) => new Vector2(v.X, v.Y),
        [typeof(Vector3)] = (Vector4 v) => new Vector3(v.X, v.Y, v.Z),
        [typeof(Color)] = (Vector4 v) => new Color(v.X, v.Y, v.Z, v.W),
    };

    private readonly PropertyKey[] keys;
    private readonly Action<Vector4> set;

    public AnimatedValue(SceneObject root, PropertyTrack track)
    {
        keys = track.Keys;
        // An empty path means the root itself; the deep search is used only when Find has no
        // result.
        var at = track.Path.Length == 0 ? root : root.Find(track.Path) ?? root.FindDeep(track.Path);
        if (at != null && Setter(at, track.Property) is { } found)
        {
            set = found;
            return;
        }
        // The track then does nothing, and the clip's others can still play.
        Log.Error($"{root.Path}: a clip can't change \"{track.Path}\" {track.Property}.");
        set = static _ => { };
    }

    public void Set(float seconds)
    {
        // Ends as the index of the first key later than the time, which needs keys in the order of
        // their times.
        var next = 0;
        while (next < keys.Length && keys[next].Time <= seconds) next++;
        // Before the first key its value holds, and from the last one on, that one's.
        if (next == 0 || next == keys.Length)
        {
            set(keys[Math.Max(0, next - 1)].Value);
            return;
        }
        // The later key's ease shapes the way. With keys at 1 and 3 seconds, second 2 is .5 of it.
        // The divisor can't be zero, since a.Time <= seconds < b.Time.
        var (a, b) = (keys[next - 1], keys[next]);
        set(a.Value + (b.Value - a.Value) * TweenCurve.At(b.Ease, (seconds - a.Time) / (b.Time - a.Time), 1.70158f));
    }

    private static Action<Vector4>? Setter(SceneObject o, string property)
    {
        var t = o.Transform;
        // Order matters: on a RectTransform "position" means the anchored one. Without a
        // RectTransform, "size" falls through to Member, which refuses a name without a dot.
        return property switch
        {
            "active" => v => o.SetActive(v.X > .5f),
            "position" when t is RectTransform rect => v => rect.AnchoredPosition = new(v.X, v.Y),
            "position" => v => t.LocalPosition = v.AsVector3(),
            "rotation" => v => t.LocalEuler = v.AsVector3(),
            "scale" => v => t.LocalScale = v.AsVector3(),
            "size" when t is RectTransform rect => v => rect.SizeDelta = new(v.X, v.Y),
            _ => Member(o, property.Split('.')),
        };
    }

    private static Action<Vector4>? Member(SceneObject o, string[] names)
    {
        // Expects "Type.member". The type may also be a base class of the component, and the first
        // component that fits is taken.
        if (names.Length != 2 || o.Components.FirstOrDefault(c => IsA(c.GetType(), names[0])) is not { } component) return null;
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public;
        var type = component.GetType();
        if ((type.GetField(names[1], own) ?? (MemberInfo?)type.GetProperty(names[1], own)) is not { } member) return null;
        if (!Setters.TryGetValue(member, out var set)) Setters[member] = set = Compile(member);
        // The compiled code serves every component with this member, so this one is bound here.
        return set == null ? null : v => set(component, v);

        static bool IsA(Type? type, string name) => type != null && (type.Name == name || IsA(type.BaseType, name));
    }

    /// <summary>Code that sets the member of a component without making garbage; none for a type that no clip can change.</summary>
    private static Action<Component, Vector4>? Compile(MemberInfo member)
    {
        var (component, value) = (Expression.Parameter(typeof(Component)), Expression.Parameter(typeof(Vector4)));
        var place = Expression.MakeMemberAccess(Expression.Convert(component, member.DeclaringType!), member);
        // The member's type must match a key of Converted exactly; an int or an enum has no entry
        // and can't be animated.
        if (!Converted.TryGetValue(place.Type, out var convert) || member is PropertyInfo { CanWrite: false }) return null;
        return Expression.Lambda<Action<Component, Vector4>>(Expression.Assign(place, Expression.Invoke(convert, value)), component, value).Compile();
    }
}
