namespace LRUCache;

/// <summary>Keeps textures until they fill a budget of memory, then forgets one old one for each new one.</summary>
public sealed class TextureLRUCache<TKey, TTexture> where TKey : notnull where TTexture : Texture
{
    private const int Capacity = 500;

    private readonly LRUCache<TKey, TTexture> m_cache;
    private readonly int MemorySize;
    private float currentMemory;

    /// <param name="MemorySize">In megabytes.</param>
    public TextureLRUCache(int MemorySize, Action? OnRemoveItem)
    {
        this.MemorySize = MemorySize;
        m_cache = new(Capacity, OnRemoveItem, texture => currentMemory -= Megabytes(texture), () => currentMemory > this.MemorySize);
    }

    public int Count => m_cache.Count;

    public TTexture? this[TKey key]
    {
        get => Get(key);
        set => Set(key, value!);
    }

    public void Set(TKey key, TTexture value)
    {
        // one that takes another's place must not be counted on top of it
        if (m_cache.TryGetValue(key, out var old)) currentMemory -= Megabytes(old);
        currentMemory += Megabytes(value);
        m_cache.Set(key, value);
    }

    public TTexture? Get(TKey key) => m_cache.Get(key);
    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TTexture value) => m_cache.TryGetValue(key, out value);

    public void Clear()
    {
        m_cache.Clear();
        currentMemory = 0;
    }

    private static float Megabytes(TTexture texture) => texture.Width * texture.Height * 4 / 1024f / 1024f;
}
