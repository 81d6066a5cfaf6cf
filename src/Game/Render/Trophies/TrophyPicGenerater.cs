/*
 * Photographs trophy models into a shared atlas and tells each requester the texture and cell.
 * GetProfilePic answers from the newest atlas or queues the request; while requests wait, the base
 * class's Update sees to the scene and calls ConsumeTask. That stages new names up to the atlas's
 * free places, has Render shoot them together and copy them over, and then runs the callbacks. The
 * order of the staged names ties each anchor to its cell in the shot.
 */
namespace HV;

/// <summary>Somebody waits for the picture of a trophy.</summary>
public sealed record TrophyPicRequest(string name, Action<Texture?, RectF> CallBack);

/// <summary>Makes pictures of trophies, eight at a time.</summary>
public sealed class TrophyPicGenerater : PicGenerater<TrophyPicGenerater>
{
    private const float ModelScale = 70;
    private static readonly Vector3 Foot = new(0, -110, 0);

    private readonly Queue<TrophyPicRequest> requestQueue = new();
    private readonly PicAtlasCache caches = new();
    /// <summary>
    /// These belong to the scene, so OnInit finds them anew whenever it has been loaded again.
    /// </summary>
    private SceneObject canvas = null!, light = null!, light2 = null!;
    private SceneObject[] items = [];

    protected override string ScenePath => HV.ScenePath.GenTrophyPic;

    /// <summary>The callback gets the texture and the part of it that the trophy fills, at once when the picture was made before.</summary>
    public void GetProfilePic(string name, Action<Texture?, RectF> onGet)
    {
        // Only the newest atlas is asked; a trophy that lies in an older one is made again.
        if (caches.TryGetValue(name, out var texture, out var cell)) onGet(texture, cell);
        else requestQueue.Enqueue(new TrophyPicRequest(name, onGet));
    }

    protected override void OnInit(SceneObject root)
    {
        canvas = root.Find("Canvas")!;
        items = [.. canvas.Children];
        light = root.Find("Directional Light")!;
        light2 = root.Find("Directional Light 2")!;
        Show(on: false);
    }

    protected override bool CheckEnableUpdate() => requestQueue.Count > 0;

    protected override void ConsumeTask()
    {
        // Has at least one free place, so each call takes at least one request from the queue.
        var atlas = caches.GetHasSiteAtlas();
        List<string> staged = [];
        List<TrophyPicRequest> taken = [];
        // With three places free it stops after three new names. Repeated names and those already
        // in the atlas are taken along without using a place.
        while (staged.Count < atlas.Free && requestQueue.TryDequeue(out var request))
        {
            taken.Add(request);
            if (staged.Contains(request.name) || atlas.TryGetValue(request.name, out _)) continue;
            // The count of staged names is also the index of the next free anchor. When Try
            // returns false the name isn't added, and the next name gets the same anchor.
            if (PictureSheet.Try(request.name, () => Stage(request.name, items[staged.Count]))) staged.Add(request.name);
        }
        if (staged.Count > 0) Render(staged, atlas);
        foreach (var request in taken)
            if (atlas.TryGetValue(request.name, out var cell)) PictureSheet.Try(request.name, () => request.CallBack(atlas.Texture, cell));
    }

    /// <summary>A name without a model leaves its place empty.</summary>
    private static void Stage(string name, SceneObject anchor)
    {
        var path = $"Assets/Models/Trophy/prefab/{name}.prefab";
        if (!ResourcesManager.Instance.IsFileExist(path) || ResourcesManager.Instance.LoadPrefab(path) is not { } template) return;
        var model = template.Clone(anchor).Transform;
        model.LocalScale = new Vector3(ModelScale);
        model.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.PI / 2);
        model.LocalPosition = Foot;
    }

    private void Render(List<string> staged, PicAtlas atlas)
    {
        var picture = PictureSheet.Temporary();
        // The studio is the active scene only for the shot; the former one is put back right after
        // it.
        var active = Scenes.Active;
        Show(on: true);
        Scenes.Active = Studio;
        camera!.target = picture;
        camera.Render();
        Scenes.Active = active;
        Show(on: false);
        ClearAnchors();

        // The atlas's first batch creates the texture; later batches draw into the same one,
        // beside the cells already filled.
        Draw.Begin(atlas.Texture ??= PictureSheet.Empty());
        // The place counts from 0 within this batch, while Add gives the next cell of the atlas.
        // If five trophies are there already, the first of this batch goes from cell 0 of the shot
        // to cell 5.
        foreach (var (place, name) in staged.Index())
            Draw.Texture(picture, PictureSheet.Pixels(atlas.Add(name)), PicAtlas.Cell(place), blend: Blend.Replace);
        Draw.End();
        picture.Return();
        Halvorine.MarkNeedUnLoadUnusedAssets();
    }

    private void ClearAnchors()
    {
        // Copied to an array first, so that destroying models can't disturb the walk through the
        // children.
        foreach (var model in items.SelectMany(static anchor => anchor.Children).ToArray())
        {
            model.SetActive(false);
            model.Destroy();
        }
    }

    private void Show(bool on)
    {
        canvas.SetActive(on);
        light.SetActive(on);
        light2.SetActive(on);
    }
}
