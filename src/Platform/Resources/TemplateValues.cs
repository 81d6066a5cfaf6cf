using System.Globalization;

namespace Platform;

/// <summary>Turns the texts of templates into values.</summary>
internal static class TemplateValues
{
    private static readonly Dictionary<Type, Func<string, object?>> Readers = new()
    {
        [typeof(string)] = static s => s,
        [typeof(bool)] = static s => s switch { "true" => true, "false" => false, _ => throw new FormatException($"\"{s}\" is neither true nor false") },
        [typeof(Vector2)] = static s => new Vector2(Numbers(s, 2)),
        [typeof(Vector3)] = static s => Vector(s),
        [typeof(Vector4)] = static s => new Vector4(Numbers(s, 4)),
        [typeof(Quaternion)] = static s => Turn.Euler(Vector(s)),
        [typeof(RectF)] = static s => Rectangle(Numbers(s, 4)),
        [typeof(Color)] = static s => Styles.ParseColor(s),
    };

    /// <summary>Throws a <see cref="FormatException"/> that says what is wrong.</summary>
    public static object? Read(string text, Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner) return Read(text, inner);
        if (Readers.TryGetValue(type, out var read)) return read(text);
        if (type.IsEnum && Enum.TryParse(type, text, out var value)) return value;
        if (type.IsEnum) throw new FormatException($"\"{text}\" is none of {string.Join(", ", Enum.GetNames(type))}");
        if (type.IsPrimitive) return Number(text, type);
        return Assets.Load(type, text) ?? throw new FormatException($"there is no {type.Name} \"{text}\"");
    }

    /// <summary>The type of the items when this is an array or a list; else null.</summary>
    public static Type? ItemType(Type list) =>
        list.IsArray ? list.GetElementType() : list.IsGenericType && list.GetGenericTypeDefinition() == typeof(List<>) ? list.GenericTypeArguments[0] : null;

    public static object ToList(Type list, IReadOnlyList<object?> items)
    {
        if (list.IsArray)
        {
            var array = Array.CreateInstance(list.GetElementType()!, items.Count);
            for (var i = 0; i < items.Count; i++) array.SetValue(items[i], i);
            return array;
        }
        var result = (IList)Activator.CreateInstance(list)!;
        foreach (var item in items) result.Add(item);
        return result;
    }

    public static Vector3 Vector(string text) => new(Numbers(text, 3));

    /// <summary>So many numbers with spaces between them; a single one stands for all.</summary>
    public static float[] Numbers(string text, int count)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = Array.ConvertAll(parts, static p => (float)Number(p, typeof(float)));
        if (numbers.Length == count) return numbers;
        return numbers.Length == 1 ? [.. Enumerable.Repeat(numbers[0], count)] : throw new FormatException($"\"{text}\" should be {count} numbers");
    }

    private static RectF Rectangle(float[] n) => new(n[0], n[1], n[2], n[3]);

    private static object Number(string text, Type type)
    {
        try
        {
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            throw new FormatException($"\"{text}\" is no {type.Name}");
        }
    }
}
