namespace Platform;

/// <summary>Values by property name. On a renderer they win over its material's.</summary>
public sealed class PropertyBlock
{
    private int[] ids = [];
    private PropertyValue[] values = [];

    public void Set(string property, float value) => Set(PropertyNames.Id(property), new(new Vector4(value)));
    public void Set(string property, Vector4 value) => Set(PropertyNames.Id(property), new(value));
    public void Set(string property, Color value) => Set(PropertyNames.Id(property), new(value));
    public void Set(string property, Texture? value) => Set(PropertyNames.Id(property), new(default, value));

    public Vector4 Vector(string property) => TryGet(PropertyNames.Id(property), out var v) ? v.Numbers : default;
    public Texture? Texture(string property) => TryGet(PropertyNames.Id(property), out var v) ? v.Texture : null;
    public bool Has(string property) => TryGet(PropertyNames.Id(property), out _);

    public void Clear() => (ids, values) = ([], []);

    public PropertyBlock Copy() => new() { ids = [.. ids], values = [.. values] };

    public bool TryGet(int id, out PropertyValue value)
    {
        var at = Array.IndexOf(ids, id);
        value = at < 0 ? default : values[at];
        return at >= 0;
    }

    private void Set(int id, in PropertyValue value)
    {
        var at = Array.IndexOf(ids, id);
        if (at >= 0) values[at] = value;
        else (ids, values) = ([.. ids, id], [.. values, value]);
    }
}
