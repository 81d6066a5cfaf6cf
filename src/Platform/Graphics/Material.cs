namespace Platform;

/// <summary>A shader with its values.</summary>
public sealed class Material
{
    private int? queue;

    public Material(Shader shader) => Shader = shader;

    /// <summary>Uses the shader of this name; a missing one is logged and draws nothing.</summary>
    public Material(string shader) => Shader = Shader.Find(shader) ?? Shader.Missing(shader);

    public string Name { get; set; } = "";
    public Shader Shader { get; set; }
    public PropertyBlock Values { get; private init; } = new();

    /// <summary>When it is drawn: lower first, above 2500 from back to front.</summary>
    public int Queue
    {
        get => queue ?? Shader.Queue;
        set => queue = value;
    }

    /// <summary>The switched-on keywords of the shader, one bit each.</summary>
    public int Keywords { get; private set; }

    public void Set(string property, float value) => Values.Set(property, value);
    public void Set(string property, Vector4 value) => Values.Set(property, value);
    public void Set(string property, Color value) => Values.Set(property, value);
    public void Set(string property, Texture? value) => Values.Set(property, value);

    /// <summary>True when the shader knows the property or it was set.</summary>
    public bool Has(string property) => Shader.Has(property) || Values.Has(property);

    public float Float(string property) => Vector(property).X;
    public Vector4 Vector(string property) => Values.Has(property) ? Values.Vector(property) : Shader.Default(property);
    public Texture? Texture(string property) => Values.Texture(property);

    public void Keyword(string keyword, bool on)
    {
        var bit = Shader.KeywordBit(keyword);
        Keywords = on ? Keywords | bit : Keywords & ~bit;
    }

    public Material Copy() => new(Shader) { Name = Name, queue = queue, Values = Values.Copy(), Keywords = Keywords };
}
