using System.Globalization;
using System.Xml.Linq;

namespace ContentBuilder.People;

/// <summary>The materials of the player template.</summary>
public static class Materials
{
    private const string Textures = "Assets/Models/player2021/Textures/";

    public static IEnumerable<(string Name, XElement Text)> All { get; } =
    [
        Player("skin", .18f, .16f, .8f, "body/skin_northeuropean.png"),
        Player("cloth", .06f, .16f, 0, "clothup/jersey_up_white.png"),
        Player("boots", .8f, .2f, 0, "shoe/shoe_3.png"),
        Player("face", .15f, .10f, 1, "face/face_northeuropean.png"),
        Player("eye", .2f, 0, 0, "eye/eye_darkblue.png"),
        Player("far", .08f, .16f, .3f, "other/ADD_map_for_match.png"),
        Player("flag", .06f, .1f, 0, "other/flag.png"),
        ("mark", new("material", new XAttribute("shader", "Unlit/Texture"), new XAttribute("_MainTex", $"{Textures}other/mark.png"))),
        ("hair", new("material", new XAttribute("shader", "Hv/Hair"), new XAttribute("_MainTex", $"{Textures}hair/hair_short_crop.png"))),
    ];

    /// <summary>Hair whose texture already has its colours, for the atlas that all players share.</summary>
    public static XElement PaintedHair { get; } = new("material", new XAttribute("shader", "Hv/Hair"), new XAttribute("_Painted", "1"));

    private static (string, XElement) Player(string name, float gloss, float rim, float skin, string texture) => (name, new("material",
        new XAttribute("shader", "Hv/Player"),
        Number("_Gloss", gloss), Number("_Rim", rim), Number("_Skin", skin),
        new XAttribute("_MainTex", Textures + texture)));

    private static XAttribute Number(string name, float value) => new(name, value.ToString(CultureInfo.InvariantCulture));
}
