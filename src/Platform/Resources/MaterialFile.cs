using System.Xml.Linq;

namespace Platform;

/// <summary>
/// A .mat file: &lt;material shader="Hv/Name" queue="3000" keywords="A B" _Color="#FFFFFF" _MainTex="Assets/a.png" _Cutoff="0.5"/&gt;.
/// With repeat="true" its textures repeat beyond their edges.
/// </summary>
internal static class MaterialFile
{
    public static Material Read(string path, string file)
    {
        var root = XElement.Load(file);
        var material = new Material((string?)root.Attribute("shader") ?? "") { Name = Path.GetFileNameWithoutExtension(path) };
        var repeat = (string?)root.Attribute("repeat") == "true";
        foreach (var attribute in root.Attributes()) Set(material, attribute.Name.LocalName, attribute.Value, repeat);
        return material;
    }

    private static void Set(Material material, string name, string text, bool repeat)
    {
        if (name is "shader" or "repeat") return;
        if (name == "queue") material.Queue = (int)TemplateValues.Read(text, typeof(int))!;
        else if (name == "keywords") Array.ForEach(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), k => material.Keyword(k, true));
        else if (text.StartsWith('#')) material.Set(name, Color.Parse(text));
        else if (text.StartsWith("Assets/", StringComparison.Ordinal)) material.Set(name, Texture(text, repeat));
        else if (text.Contains(' ')) material.Set(name, new Vector4(TemplateValues.Numbers(text, 4)));
        else material.Set(name, (float)TemplateValues.Read(text, typeof(float))!);
    }

    private static Texture Texture(string path, bool repeat)
    {
        var texture = Assets.Load<Texture>(path) ?? throw new FormatException($"there is no texture \"{path}\"");
        texture.Repeat |= repeat;
        return texture;
    }
}
