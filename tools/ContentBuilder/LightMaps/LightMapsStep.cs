using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using ContentBuilder.Geometry;
using Platform;

namespace ContentBuilder.LightMaps;

/// <summary>For each stadium scene that names one, the map of the light on its figures: white, and a little darker in the roof's shade.</summary>
public sealed class LightMapsStep : IStep
{
    private const string Scenes = "Content/Assets/stadium_demo";
    private const int Width = 64, Height = 48;
    private const float Shade = .84f, SoftMetres = 3;

    /// <summary>Half the length and width, the rounding and the height of the roof's opening.</summary>
    private static readonly Vector4 UsualOpening = new(75, 56, 26, 33);

    public string Name => "LightMaps";
    public IReadOnlyList<string> Reads => ["tools/ContentBuilder/Geometry", Scenes];

    public void Run(string target, string content)
    {
        foreach (var scene in Directory.GetFiles(Path.Combine(ProjectRoot.Path, Scenes), "*.xml").Select(XElement.Load))
        {
            if (scene.Descendants("PlayerLightingFieldLightmap").FirstOrDefault() is not { } map) continue;
            Paint(scene, new Vector4(Numbers(map, "_posMinMax"))).Save(Path.Combine(target, map.Attribute("_lightmap")!.Value));
        }
    }

    private static Picture Paint(XElement scene, Vector4 field)
    {
        // floodlights name no opening: they hang below the roof, which then shades only what lies right under it
        var given = Numbers(scene.Descendants("StadiumLight").First(), "opening");
        var opening = given.Length == 4 ? new Vector4(given) : UsualOpening;
        var light = new Vector3(Numbers(scene.Descendants("Light").First().Parent!, "rot"));
        var towards = given.Length == 4 ? -Vector3.Transform(Vector3.UnitZ, Turn.Euler(light)) : Vector3.UnitY;
        var toRoof = new Vector2(towards.X, towards.Z) * (opening.W / towards.Y);
        return Picture.Paint(Width, Height, (x, y) =>
        {
            var place = new Vector2(Ramp.Lerp(field.X, field.Z, (x + .5f) / Width), Ramp.Lerp(field.W, field.Y, (y + .5f) / Height));
            var corner = new Vector2(opening.X - opening.Z, opening.Y - opening.Z);
            var beyond = Vector2.Max(Vector2.Abs(place + toRoof) - corner, Vector2.Zero).Length() - opening.Z;
            return new Vector4(new Vector3(Ramp.Lerp(1, Shade, Ramp.Step(-SoftMetres, SoftMetres, beyond))), 1);
        });
    }

    private static float[] Numbers(XElement element, string name) =>
        Array.ConvertAll(element.Attribute(name)!.Value.Split(' '), static number => float.Parse(number, CultureInfo.InvariantCulture));
}
