/*
 * Loads textures by path through ResourcesManager and keeps them in a cache with a memory budget,
 * so that a path still held is not loaded again.
 */
using LRUCache;

namespace HV;

/// <summary>Textures by their path, as many as the device's memory allows.</summary>
public sealed class TexturePool : Singleton<TexturePool>
{
    /// <summary>
    /// Whole gigabytes count: 4096 MB gives 50 + 120 * 1 = 170 MB of budget, and anything below
    /// 4096 MB gives 50.
    /// </summary>
    private readonly TextureLRUCache<string, Texture> cache = new(50 + 120 * Math.Max(0, Device.MemoryMb / 1024 - 3), Halvorine.MarkNeedUnLoadUnusedAssets);

    public Texture? LoadTexture2D(string? path)
    {
        if (string.IsNullOrEmpty(path)) return null;
        if (cache.TryGetValue(path, out var known)) return known;
        if (ResourcesManager.Instance.Load<Texture>(path) is not { } texture)
        {
            // A failure is not remembered, so the next call for this path tries to load it again.
            Log.Error($"failed to load texture {path}");
            return null;
        }
        cache[path] = texture;
        return texture;
    }

    public void ClearPool() => cache.Clear();
}
