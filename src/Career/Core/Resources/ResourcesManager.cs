namespace Common;

/// <summary>Loads windows, pictures, texts, sounds and models by their asset path.</summary>
public sealed class ResourcesManager : Singleton<ResourcesManager>
{
    private readonly Dictionary<string, SpriteAtlas?> spriteAtlasCache = [];
    private PlayAssetDeliverLoader? packs;
    private bool initing;

    /// <summary>Raised once, when everything can be loaded; whoever comes later asks <see cref="Initialized"/>.</summary>
    public event Action<bool>? OnInitialized;

    public bool Initialized { get; private set; }

    public void Initialize()
    {
        if (initing || Initialized) return;
        initing = true;
        MonoHelper.StartCoroutine(InitializeNextFrame());
    }

    public T? Load<T>(string path) where T : class
    {
        var asset = Assets.Load<T>(path);
        if (asset == null) Log.Error($"failed to load {path}");
        return asset;
    }

    /// <summary>A sleeping template; clone it to use it.</summary>
    public SceneObject? LoadPrefab(string path)
    {
        var template = Assets.Load<SceneObject>(path);
        if (template == null) Log.Error($"failed to load prefab {path}");
        return template;
    }

    public bool IsFileExist(string filepath) => Assets.Exists(filepath);

    /// <summary>Without one, all content counts as installed.</summary>
    public void SetRemoteAssetBundleLoader(PlayAssetDeliverLoader loader) => packs = loader;

    /// <summary>False also while the pack that brings the asset is not loaded; asking fetches it.</summary>
    public bool CheckAssetIsReady(string assetName)
    {
        if (packs != null && PlayAssetDeliverLoader.PackOf(assetName) is { } pack && packs.Load(pack) == null) return false;
        return Assets.Exists(assetName);
    }

    public List<string> SearchAllFilesInPath(string part) => [.. Assets.Search(part)];

    /// <summary>Asks again for an atlas that was missing before.</summary>
    public SpriteAtlas? LoadSpriteAtlas(string name)
    {
        var known = spriteAtlasCache.TryGetValue(name, out var atlas);
        if (atlas != null) return atlas;
        if (known) Log.Error($"atlas {name} not presented");
        return spriteAtlasCache[name] = LoadAtlas(name);
    }

    public SpriteAtlas? GetSpriteAtlas(string name, bool localize = false)
    {
        if (localize) name += "EN";
        if (!spriteAtlasCache.TryGetValue(name, out var atlas)) spriteAtlasCache[name] = atlas = LoadAtlas(name);
        return atlas;
    }

    public Sprite? GetSprite(string Atlas, string name, bool localize = false) => GetSpriteAtlas(Atlas, localize)?.Get(name);

    public static string AtlasPath(string name) => $"Assets/GameData/SpriteAtlas/{name}.spriteatlas";

    private static SpriteAtlas? LoadAtlas(string name) => Assets.Load<SpriteAtlas>(AtlasPath(name));

    private IEnumerator InitializeNextFrame()
    {
        yield return null;
        initing = false;
        Initialized = true;
        var listeners = OnInitialized;
        OnInitialized = null;
        listeners?.Invoke(true);
    }
}
