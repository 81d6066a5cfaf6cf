using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Platform;

/// <summary>Object trees written in XML files. The names of the elements below objects are component classes.</summary>
public static class Template
{
    /// <summary>The component classes of this assembly may be named in templates.</summary>
    public static void Use(Assembly assembly) => ComponentClasses.Add(assembly);

    /// <summary>Everything in a template that names nothing or binds to nothing, each with file and line.</summary>
    public static IReadOnlyList<string> Check(string path)
    {
        var plain = PlainPath(path);
        if (ContentFiles.Find($"{plain}.xml") is not { } file) return [$"{plain}.xml: there is no such file"];
        try
        {
            var builder = new TemplateBuilder(plain);
            var root = Parse(file);
            if (root.Name == "scene") builder.BuildScene(root, new Scene(plain));
            else builder.Build(root);
            return [.. builder.Faults.Select(static f => f.ToString())];
        }
        catch (Exception e) when (e is XmlException or InvalidDataException)
        {
            return [$"{plain}.xml:{(e as XmlException)?.LineNumber ?? 1}: {e.Message}"];
        }
    }

    /// <summary>Checks all templates and scenes of the content, or those in one folder.</summary>
    public static IReadOnlyList<string> CheckAll(string folder = "") =>
    [
        .. ContentFiles.Paths
            .Where(p => p.StartsWith(folder, StringComparison.Ordinal) && p.EndsWith(".xml", StringComparison.Ordinal) && IsTemplate(p))
            .SelectMany(Check),
    ];

    /// <summary>The sleeping tree of a file. What doesn't fit is logged and left out.</summary>
    internal static SceneObject Load(string path, string file)
    {
        var builder = new TemplateBuilder(PlainPath(path));
        var root = builder.Build(Parse(file));
        foreach (var fault in builder.Faults) Log.Warn(fault.ToString());
        return root;
    }

    /// <summary>The objects of a scene file below one that only holds them; sets the scene's light.</summary>
    /// <param name="progress">Hears how much is done, from 0 to 1.</param>
    internal static SceneObject LoadScene(Scene scene, Action<float> progress)
    {
        var path = PlainPath(scene.Path);
        var file = ContentFiles.Find($"{path}.xml") ?? throw new FileNotFoundException($"There is no scene {path}.");
        var builder = new TemplateBuilder(path) { Progress = progress };
        var holder = builder.BuildScene(Parse(file), scene);
        foreach (var fault in builder.Faults) Log.Warn(fault.ToString());
        return holder;
    }

    /// <summary>The path without the endings that all stand for .xml.</summary>
    internal static string PlainPath(string path) =>
        Path.GetExtension(path) is ".prefab" or ".scene" or ".xml" ? path[..path.LastIndexOf('.')] : path;

    private static XElement Parse(string file) => XElement.Load(file, LoadOptions.SetLineInfo);

    private static bool IsTemplate(string path)
    {
        try
        {
            using var reader = XmlReader.Create(ContentFiles.Find(path)!);
            return reader.MoveToContent() == XmlNodeType.Element && reader.Name is "o" or "use" or "scene";
        }
        catch (XmlException)
        {
            return true; // so that the check reports it
        }
    }
}
