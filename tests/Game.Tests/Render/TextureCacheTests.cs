using LRUCache;

namespace Game.Tests.Render;

public sealed class TextureCacheTests
{
    private readonly List<string> events = [];

    [Fact]
    public void What_was_used_longest_ago_goes_first()
    {
        var cache = new LRUCache<string, int>(2, () => events.Add("gone"), value => events.Add($"going {value}")) { ["a"] = 1, ["b"] = 2 };
        _ = cache["a"];
        cache["c"] = 3;
        Assert.Equal(["going 2", "gone"], events);
        Assert.Equal((1, 0, 3), (cache["a"], cache["b"], cache["c"]));
        cache["a"] = 4;
        cache.Remove("c");
        Assert.Equal((2, 1), (events.Count, cache.Count));
    }

    [Fact]
    public void Textures_beyond_the_budget_drive_out_one_old_one_each()
    {
        var cache = new TextureLRUCache<int, Texture2D>(1, () => events.Add("gone"));
        for (var i = 0; i < 4; i++) cache[i] = Megabytes(1);
        Assert.Equal((3, 1), (events.Count, cache.Count));
        cache.Clear();
        cache[0] = Megabytes(4);
        cache[1] = Megabytes(1);
        Assert.Equal((4, 1), (events.Count, cache.Count));
    }

    private static Texture2D Megabytes(int count) => new(512, 512 * count, new byte[512 * 512 * 4 * count]);
}
