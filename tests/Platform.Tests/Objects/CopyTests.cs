using System.Diagnostics;
using System.Reflection;

namespace Platform.Tests.Objects;

public sealed class CopyTests : IDisposable
{
    public CopyTests() => Loop.Reset();

    public void Dispose() => Loop.Reset();

    public static TheoryData<string> Widgets => [.. ComponentTypes().Select(t => t.Name)];

    private static IEnumerable<Type> ComponentTypes() =>
        typeof(Component).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Component)) && t is { IsAbstract: false, IsPublic: true });

    /// <summary>Changes everything that templates may set and expects to find it in a copy.</summary>
    [Theory]
    [MemberData(nameof(Widgets))]
    public void Copies_keep_all_that_templates_may_set(string name)
    {
        var type = ComponentTypes().Single(t => t.Name == name);
        var o = new SceneObject("original", null, ui: true);
        o.SetActive(false);
        var original = o.Add((Component)Activator.CreateInstance(type, true)!);
        var members = Members(type);
        foreach (var m in members)
            if (Other(m.Get(original), m.Type) is { } other) m.Set(original, other);

        var copy = o.Clone().Components[0];
        var lost = members.Where(m => !Same(m.Get(original), m.Get(copy))).Select(m => m.Name);
        Assert.Empty(lost);
    }

    private sealed record Member(string Name, Type Type, Func<object, object?> Get, Action<object, object?> Set);

    private static List<Member> Members(Type type) =>
    [
        .. type.GetFields().Where(f => !f.IsInitOnly && !f.IsStatic).Select(f => new Member(f.Name, f.FieldType, f.GetValue, f.SetValue)),
        .. type.GetProperties(BindingFlags.Instance | BindingFlags.Public)
            .Where(p => p.SetMethod is { IsPublic: true } && (char.IsLower(p.Name[0]) || p.IsDefined(typeof(TemplateAttribute))))
            .Select(p => new Member(p.Name, p.PropertyType, p.GetValue, p.SetValue)),
    ];

    private static object? Other(object? value, Type type) => value switch
    {
        bool b => !b,
        int i => i + 1,
        float f => f == 1 ? .5f : 1f,
        string s => s + "x",
        Vector2 v => v + Vector2.One,
        Color c => c with { R = 1 - c.R, A = .5f },
        Enum => Enum.GetValues(type).Cast<object>().First(v => !v.Equals(value)),
        _ => null,
    };

    private static bool Same(object? a, object? b) =>
        a is IEnumerable and not string ? ((IEnumerable)a).Cast<object>().SequenceEqual(((IEnumerable)b!).Cast<object>()) : a is UiEventBase || Equals(a, b);

    private sealed class Row : Component
    {
        public Part title = null!, value = null!, icon = null!;
    }

    private sealed class Part : Component
    {
        public string text = "";
        public float size = 20;
        public Color color = Color.White;
    }

    private sealed class Click : Component
    {
        public UiEvent onClick = new();
    }

    [Fact]
    public void A_row_of_four_objects_and_six_components_is_copied_in_20_microseconds()
    {
        var list = new SceneObject("list", null, ui: true);
        var row = new SceneObject("row", list, ui: true);
        var cells = row.Add<Row>();
        row.Add<Part>();
        row.Add<Click>();
        cells.title = new SceneObject("title", row, ui: true).Add<Part>();
        cells.value = new SceneObject("value", row, ui: true).Add<Part>();
        cells.icon = new SceneObject("icon", row, ui: true).Add<Part>();

        // the machine has other work too, so the best of several batches counts
        var best = double.MaxValue;
        for (var batch = 0; batch < 40 && best > 10; batch++)
        {
            var watch = Stopwatch.StartNew();
            for (var i = 0; i < 250; i++) row.Clone(list);
            best = Math.Min(best, watch.Elapsed.TotalMicroseconds / 250);
        }
        Assert.InRange(best, 0, 20);
    }
}
