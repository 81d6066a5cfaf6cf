using System.Xml;
using System.Xml.Linq;

namespace Platform;

/// <summary>Makes the sleeping object tree of one template file.</summary>
internal sealed class TemplateBuilder(string path)
{
    // files that use each other in a ring would never end
    [ThreadStatic] private static Stack<string>? open;

    private readonly List<(XAttribute Text, Component Component, TemplateMember Member)> links = [];
    private readonly List<(XElement Element, Component Component)> written = [];

    // parts of used templates, which the elements below <use> change instead of adding
    private readonly HashSet<LiveObject> changeable = new(ReferenceEqualityComparer.Instance);

    public List<TemplateFault> Faults { get; } = [];

    /// <summary>Hears how much of the file is done, from 0 to 1.</summary>
    public Action<float>? Progress { get; init; }

    public SceneObject Build(XElement file) => Guarded(() => Make(file, null));

    /// <summary>The objects of a scene file, below one that only holds them.</summary>
    public SceneObject BuildScene(XElement file, Scene scene) => Guarded(() =>
    {
        if (file.Name != "scene") throw new InvalidDataException($"{path}.xml holds no scene.");
        foreach (var attribute in file.Attributes())
            Try(attribute, () => SetLight(scene, attribute.Name.LocalName, attribute.Value));
        var holder = SceneObject.Sleeping(path, false);
        Fill(holder, file);
        return holder;
    });

    private SceneObject Guarded(Func<SceneObject> make)
    {
        open ??= [];
        open.Push(path);
        try
        {
            var root = make();
            Link(root);
            return root;
        }
        finally
        {
            open.Pop();
        }
    }

    private static void SetLight(Scene scene, string attribute, string text)
    {
        switch (attribute)
        {
            case "fog": scene.Fog = (bool)TemplateValues.Read(text, typeof(bool))!; break;
            case "ambient": scene.Ambient = (Color)TemplateValues.Read(text, typeof(Color))!; break;
            case "fogColor": scene.FogColor = (Color)TemplateValues.Read(text, typeof(Color))!; break;
            default: throw new FormatException($"scenes have no attribute {attribute}");
        }
    }

    private SceneObject Make(XElement element, SceneObject? parent)
    {
        var o = element.Name.LocalName switch
        {
            "use" => Use(element, parent),
            "o" => Changed(element, parent) ?? New(element, parent),
            _ => throw new InvalidDataException($"{path}.xml begins with {element.Name}, not with o, use or scene."),
        };
        foreach (var attribute in element.Attributes())
            Try(attribute, () => TemplateObject.Set(o, attribute.Name.LocalName, attribute.Value));
        Fill(o, element);
        return o;
    }

    private void Fill(SceneObject o, XElement element)
    {
        var (done, all) = (0f, element.Parent == null ? element.Elements().Count() : 0);
        foreach (var part in element.Elements())
        {
            if (all > 0) Progress?.Invoke(done++ / all);
            if (part.Name == "o" || part.Name == "use") Make(part, o);
            else Try(part, () => AddComponent(o, part));
        }
    }

    private static SceneObject New(XElement element, SceneObject? parent)
    {
        var o = SceneObject.Sleeping("", parent?.Transform is RectTransform || TemplateObject.NeedsRectangle(element));
        if (parent != null) o.PutBelow(parent);
        return o;
    }

    /// <summary>The object of that name that came with a used template: a child if there is one, else the first further down.</summary>
    private SceneObject? Changed(XElement element, SceneObject? parent)
    {
        if (parent == null || element.Attribute("name")?.Value is not { } name) return null;
        var found = parent.Children.FirstOrDefault(c => c.Name == name && changeable.Contains(c))
            ?? TemplateLinker.Below(parent, name).FirstOrDefault(changeable.Contains);
        if (found != null) changeable.Remove(found);
        return found;
    }

    private SceneObject Use(XElement element, SceneObject? parent)
    {
        var source = element.Attribute("src")?.Value ?? "";
        var used = open!.Contains(Template.PlainPath(source)) ? null : Assets.Load<SceneObject>(source);
        if (used == null)
        {
            Fault(element, $"there is no template \"{source}\", or it uses this one");
            return New(element, parent);
        }
        var copy = Cloner.Copy(used, parent, awake: false);
        AllowChanges(copy);
        return copy;
    }

    private void AllowChanges(SceneObject o)
    {
        foreach (var c in o.Components) changeable.Add(c);
        foreach (var child in o.Children)
        {
            changeable.Add(child);
            AllowChanges(child);
        }
    }

    private void AddComponent(SceneObject o, XElement element)
    {
        var type = ComponentClasses.Find(element.Name.LocalName);
        var component = o.Components.FirstOrDefault(c => c.GetType() == type && changeable.Remove(c));
        if (component == null)
        {
            component = CopyPlan.Of(type).Make();
            o.AddSleeping(component);
        }
        written.Add((element, component));
        var members = ComponentClasses.MembersOf(type);
        foreach (var attribute in element.Attributes())
            Try(attribute, () => Set(component, members, attribute));
    }

    private void Set(Component component, Dictionary<string, TemplateMember> members, XAttribute attribute)
    {
        if (attribute.Name == "enabled")
        {
            component.Enabled = (bool)TemplateValues.Read(attribute.Value, typeof(bool))!;
            return;
        }
        if (!members.TryGetValue(attribute.Name.LocalName, out var member))
            throw new FormatException($"{component.GetType().Name} has no field {attribute.Name}");

        var item = TemplateValues.ItemType(member.Type);
        if (member.IsEvent || member.IsReference || item != null && TemplateMember.IsReferenceType(item)) links.Add((attribute, component, member));
        else if (item == null) member.Set(component, TemplateValues.Read(attribute.Value, member.Type));
        else member.Set(component, TemplateValues.ToList(member.Type, Array.ConvertAll(Parts(attribute.Value), p => TemplateValues.Read(p, item))));
    }

    /// <summary>References and events are bound when the whole tree stands.</summary>
    private void Link(SceneObject root)
    {
        var linker = new TemplateLinker(root);
        foreach (var (text, component, member) in links) Try(text, () => linker.Set(component, member, text.Value));
        var attempted = links.Select(static l => (l.Component, l.Member.Name)).ToHashSet();
        foreach (var component in root.GetAll<Component>())
            linker.BindByName(component);
        foreach (var (element, component) in written)
            foreach (var member in TemplateLinker.Unbound(component))
                if (!member.IsOptional && !attempted.Contains((component, member.Name)))
                    Fault(element, $"{component.GetType().Name}.{member.Name} is not bound");
    }

    private static string[] Parts(string text) => text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    private void Try(XObject at, Action action)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            Fault(at, e is FormatException ? e.Message : e.ToString());
        }
    }

    private void Fault(XObject at, string text) => Faults.Add(new TemplateFault($"{path}.xml", ((IXmlLineInfo)at).LineNumber, text));
}
