namespace Platform;

/// <summary>A program for the graphics card, in Content/Assets/Shaders, found by the name in its first line.</summary>
public sealed class Shader
{
    private static readonly List<string> SwitchedOn = [];

    static Shader() => Loop.OnReset(static () =>
    {
        SwitchedOn.Clear();
        Globals.Clear();
    });

    internal Shader(string name, string source, IReadOnlyList<ShaderPass> passes, IReadOnlyList<string> keywords, IReadOnlyList<ShaderProperty> properties)
    {
        Name = name;
        Source = source;
        Passes = passes;
        Keywords = keywords;
        Properties = properties;
    }

    public string Name { get; }
    public string Source { get; }
    public IReadOnlyList<ShaderPass> Passes { get; }
    public IReadOnlyList<string> Keywords { get; }
    public IReadOnlyList<ShaderProperty> Properties { get; }
    public int Queue => Passes[0].Queue;

    /// <summary>The highest level of detail it may use: 100 is the cheap form, -1 no limit.</summary>
    public int MaxLevel { get; set; } = -1;

    /// <summary>Values for all materials that don't set their own.</summary>
    public static PropertyBlock Globals { get; } = new();

    /// <summary>Text that stands before every shader: inputs, shared values and functions.</summary>
    public static string Common => ShaderFiles.Common;

    public static IReadOnlyCollection<Shader> All => ShaderFiles.All;

    /// <summary>The shader of this name, null when there is none.</summary>
    public static Shader? Find(string name) => ShaderFiles.Find(name);

    /// <summary>Sets a float, <see cref="Vector4"/>, <see cref="Color"/> or <see cref="Texture"/> for all materials that don't set their own.</summary>
    public static void Global(string property, object value)
    {
        switch (value)
        {
            case float f: Globals.Set(property, f); break;
            case int i: Globals.Set(property, i); break;
            case Vector4 v: Globals.Set(property, v); break;
            case Color c: Globals.Set(property, c); break;
            case Texture t: Globals.Set(property, t); break;
            default: throw new ArgumentException($"{property} can't be a {value.GetType().Name}.");
        }
    }

    /// <summary>Switches a keyword for all materials whose shader knows it.</summary>
    public static void GlobalKeyword(string keyword, bool on)
    {
        SwitchedOn.Remove(keyword);
        if (on) SwitchedOn.Add(keyword);
    }

    /// <summary>The bits of the keywords that are on for all.</summary>
    public static int GlobalKeywords(Shader shader)
    {
        var bits = 0;
        foreach (var keyword in SwitchedOn) bits |= shader.KeywordBit(keyword);
        return bits;
    }

    public bool Has(string property) => Property(property) != null;

    internal Vector4 Default(string property) => Property(property)?.Default ?? default;

    internal int KeywordBit(string keyword)
    {
        for (var i = 0; i < Keywords.Count; i++)
            if (Keywords[i] == keyword) return 1 << i;
        return 0;
    }

    internal static Shader Missing(string name)
    {
        Log.Error($"There is no shader \"{name}\".");
        return new Shader(name, "", [new ShaderPass(2000)], [], []);
    }

    private ShaderProperty? Property(string name)
    {
        foreach (var p in Properties)
            if (p.Name == name) return p;
        return null;
    }
}
