using System.Reflection;

namespace Platform;

/// <summary>One value of an animated object and how its track changes it.</summary>
internal sealed class AnimatedValue
{
    private readonly PropertyKey[] keys;
    private readonly Action<Vector4> set;

    public AnimatedValue(SceneObject root, PropertyTrack track)
    {
        keys = track.Keys;
        var at = track.Path.Length == 0 ? root : root.Find(track.Path) ?? root.FindDeep(track.Path);
        if (at != null && Setter(at, track.Property) is { } found)
        {
            set = found;
            return;
        }
        Log.Error($"{root.Path}: a clip can't change \"{track.Path}\" {track.Property}.");
        set = static _ => { };
    }

    public void Set(float seconds)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= seconds) next++;
        if (next == 0 || next == keys.Length)
        {
            set(keys[Math.Max(0, next - 1)].Value);
            return;
        }
        var (a, b) = (keys[next - 1], keys[next]);
        set(a.Value + (b.Value - a.Value) * TweenCurve.At(b.Ease, (seconds - a.Time) / (b.Time - a.Time), 1.70158f));
    }

    private static Action<Vector4>? Setter(SceneObject o, string property)
    {
        var t = o.Transform;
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
        if (names.Length != 2 || o.Components.FirstOrDefault(c => c.GetType().Name == names[0]) is not { } component) return null;
        var set = component.GetType().GetProperty(names[1], BindingFlags.Instance | BindingFlags.Public)?.SetMethod;
        if (set == null) return null;
        // typed calls, so that no frame makes garbage
        return set.GetParameters()[0].ParameterType switch
        {
            var t when t == typeof(float) => Call<float>(v => v.X),
            var t when t == typeof(bool) => Call<bool>(v => v.X > .5f),
            var t when t == typeof(Vector2) => Call<Vector2>(v => new(v.X, v.Y)),
            var t when t == typeof(Vector3) => Call<Vector3>(v => v.AsVector3()),
            var t when t == typeof(Color) => Call<Color>(v => new(v.X, v.Y, v.Z, v.W)),
            _ => null,
        };

        Action<Vector4> Call<T>(Func<Vector4, T> convert)
        {
            var call = set.CreateDelegate<Action<T>>(component);
            return v => call(convert(v));
        }
    }
}
