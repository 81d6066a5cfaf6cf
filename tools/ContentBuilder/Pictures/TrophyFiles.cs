/*
 * Writes one trophy below a target folder: a mesh, two materials that differ in colour and
 * _Locked, and an XML template. The template turns the mesh by -90 degrees and names only the
 * white material, not the locked one.
 */
using System.Xml.Linq;
using ContentBuilder.Pictures.Trophies;
using static ContentBuilder.Geometry.Markup;

namespace ContentBuilder.Pictures;

/// <summary>Each trophy has a model, a template and two materials: won, and not won yet.</summary>
internal static class TrophyFiles
{
    /// <summary>
    /// Used twice: joined to the target for writing, and bare inside the template, so its
    /// references don't depend on where the output goes.
    /// </summary>
    private const string Folder = "Assets/Models/Trophy";

    public static void Save(string target, Trophy trophy)
    {
        var folder = Path.Combine(target, Folder);
        Directory.CreateDirectory(Path.Combine(folder, "prefab"));
        Directory.CreateDirectory(Path.Combine(folder, "Material"));
        TrophyModel.Build(trophy).Save(Path.Combine(folder, "Mesh"), trophy.Name);
        Material("#FFFFFF", 0).Save(Path.Combine(folder, "Material", $"{trophy.Name}.mat"));
        Material("#2A3860", 1).Save(Path.Combine(folder, "Material", $"{trophy.Name}_locked.mat"));
        Node(trophy.Name, new XAttribute("rot", "-90 0 0"), Shown($"{Folder}/Mesh/{trophy.Name}", $"{Folder}/Material/{trophy.Name}.mat"))
            .Save(Path.Combine(folder, "prefab", $"{trophy.Name}.xml"));
    }

    private static XElement Material(string colour, int locked) =>
        new("material", new XAttribute("shader", "Halvorine/Metal"), new XAttribute("_Color", colour), new XAttribute("_Locked", locked));
}
