using System.Globalization;
using System.Xml.Linq;

namespace Platform;

/// <summary>The attributes of objects themselves: name, switches and place.</summary>
internal static class TemplateObject
{
    private static readonly string[] Placing = ["rect", "anchors", "pivot", "size"];

    /// <summary>The object is placed as a rectangle or shows something in a canvas.</summary>
    public static bool NeedsRectangle(XElement element) =>
        element.Attributes().Any(static a => Placing.Contains(a.Name.LocalName))
        || element.Elements().Any(static e => ComponentClasses.Named(e.Name.LocalName).Any(static t => t.IsSubclassOf(typeof(Graphic)) || t == typeof(Canvas)));

    public static void Set(SceneObject o, string attribute, string text)
    {
        switch (attribute)
        {
            case "name": o.Name = text; break;
            case "src": break;
            case "active": o.SetActive((bool)TemplateValues.Read(text, typeof(bool))!); break;
            case "layer": o.Layer = int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var n) ? n : Layer.Of(text); break;
            case "rot": o.Transform.LocalEuler = TemplateValues.Vector(text); break;
            case "scale": o.Transform.LocalScale = TemplateValues.Vector(text); break;
            case "pos" when o.Transform is not RectTransform: o.Transform.LocalPosition = TemplateValues.Vector(text); break;
            default: SetRectangle(o, attribute, text); break;
        }
    }

    private static void SetRectangle(SceneObject o, string attribute, string text)
    {
        if (attribute != "pos" && !Placing.Contains(attribute)) throw new FormatException($"objects have no attribute {attribute}");
        if (o.Transform is not RectTransform rect) throw new FormatException($"{attribute} needs an object that lies in a canvas");
        switch (attribute)
        {
            case "rect": TemplateRect.Apply(rect, text); break;
            case "pivot": rect.Pivot = new Vector2(TemplateValues.Numbers(text, 2)); break;
            case "size": rect.SizeDelta = new Vector2(TemplateValues.Numbers(text, 2)); break;
            case "anchors":
                var a = TemplateValues.Numbers(text, 4);
                (rect.AnchorMin, rect.AnchorMax) = (new Vector2(a[0], a[1]), new Vector2(a[2], a[3]));
                break;
            case "pos":
                var p = TemplateValues.Numbers(text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Length == 2 ? $"{text} 0" : text, 3);
                (rect.AnchoredPosition, rect.Z) = (new Vector2(p[0], p[1]), p[2]);
                break;
        }
    }
}
