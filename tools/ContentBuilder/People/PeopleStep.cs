using Platform;

namespace ContentBuilder.People;

/// <summary>Players: meshes, hair and textures. Their template names the clips, so the motion step writes it.</summary>
public sealed class PeopleStep : IStep
{
    private const string Folder = "Assets/Models/player2021";

    public string Name => "People";
    public IReadOnlyList<string> Reads => ["tools/ContentBuilder/Geometry", "src/Schema/Rig.cs", "src/Schema/Fingers.cs"];

    public void Run(string target, string content)
    {
        var root = Path.Combine(target, Folder);
        Directory.CreateDirectory(Path.Combine(root, "hair"));
        var near = new Figure[3];
        Parallel.Invoke(
            () => near[0] = Figure.Make(female: false, longSleeves: false, isFar: false),
            () => near[1] = Figure.Make(female: true, longSleeves: false, isFar: false),
            () => near[2] = Figure.Make(female: false, longSleeves: true, isFar: false));
        var (man, woman, longSleeved) = (near[0], near[1], near[2]);

        var work = new List<Action>
        {
            () => Save(root, Body("body_lod1", man)),
            () => Save(root, Body("body_lod1_female", woman)),
            () => Save(root, Body("body_lod1_longsleeve", longSleeved)),
            () => Save(root, new ModelBuilder().Add(man.Eyes).Add(man.Face).BuildHead("head_lod1", man.Eyes, female: false)),
            // the game hands the textures of a woman's head over in reverse
            () => Save(root, new ModelBuilder().Add(woman.Face).Add(woman.Eyes).BuildHead("head_lod1_female", woman.Eyes, female: true)),
            () => Save(root, FarModel.Build("body_lod3", Figure.Make(female: false, longSleeves: false, isFar: true))),
            () => Save(root, FarModel.Build("body_lod3_female", Figure.Make(female: true, longSleeves: false, isFar: true))),
            () => Save(root, FarModel.Build("body_lod3_longsleeve", Figure.Make(female: false, longSleeves: true, isFar: true))),
        };
        foreach (var style in HairStyles.All)
        {
            work.Add(() => Save(root, style.Build(isFar: false)));
            work.Add(() => Save(root, style.Build(isFar: true)));
        }
        foreach (var (path, paint) in Wardrobe.Pictures(man)) work.Add(() => paint().Save(Path.Combine(root, "Textures", path + ".png")));
        foreach (var (path, paint) in Faces.Pictures(man, woman)) work.Add(() => paint().Save(Path.Combine(root, path + ".png")));
        foreach (var kinds in HairStyles.All.GroupBy(s => s.Texture)) work.Add(() => SaveHairTextures(root, kinds));
        work.Add(() => AddMap.Paint(ClothPaint.Coat(man), ClothPaint.Shorts(man)).Save(Path.Combine(root, "Textures/other/ADD_map_for_match.png")));
        work.Add(() => Save(Directory.CreateDirectory(Path.Combine(target, "Assets/GameData/UI/GUI")).FullName, Props.Jersey(man.Coat)));
        work.Add(() => Save(root, Props.Flag()));
        work.Add(() => Save(root, Props.Mark()));
        work.Add(() => Props.FlagPicture().Save(Path.Combine(root, "Textures/other/flag.png")));
        work.Add(() => Props.MarkPicture().Save(Path.Combine(root, "Textures/other/mark.png")));
        work.Add(() => SaveTexts(target));
        Parallel.ForEach(work, action => action());
    }

    private static void SaveTexts(string target)
    {
        var materials = Directory.CreateDirectory(Path.Combine(target, Folder, "Materials")).FullName;
        foreach (var (name, text) in Materials.All) text.Save(Path.Combine(materials, name + ".mat"));
        var shared = Directory.CreateDirectory(Path.Combine(target, "Assets/Models/player/Materials")).FullName;
        Materials.PaintedHair.Save(Path.Combine(shared, "hair_render.mat"));
    }

    private static Mesh Body(string name, Figure figure) =>
        new ModelBuilder().Add(figure.Skin).Add(figure.Coat).Add(figure.Shorts, figure.Socks).Add(figure.Boots).Build(name);

    private static void SaveHairTextures(string root, IGrouping<HairTexture.Kind, HairStyle> styles)
    {
        var files = styles.Select(s => Path.Combine(root, "Textures/hair", s.Name + ".png")).ToArray();
        HairTexture.Paint(styles.Key).Save(files[0]);
        foreach (var file in files.Skip(1)) File.Copy(files[0], file);
    }

    private static void Save(string root, Mesh mesh) => MeshFile.Save(mesh, Path.Combine(root, mesh.Name + ".mesh"));
}
