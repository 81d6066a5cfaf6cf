using FlatBuffers;
using Google.FlatBuffers;

namespace Schema.Tests;

public class ByteBufferPoolTests
{
    [Fact]
    public void Buffers_are_reused_oldest_first_grow_and_never_exceed_the_limit()
    {
        Assert.Equal(5000, ByteBufferPool.Create(5000).Length);

        ByteBufferPool.Reserve(2);
        var first = ByteBufferPool.Create(10);
        var second = ByteBufferPool.Create(20000);
        Assert.Equal((16384, 20000), (first.Length, second.Length));
        Assert.Equal(10, ByteBufferPool.Create(10).Length);

        second.Position = 7;
        ByteBufferPool.Release(second);
        ByteBufferPool.Release(first);
        Assert.Same(second, ByteBufferPool.Create(10));
        Assert.Equal(0, second.Position);
        Assert.Same(first, ByteBufferPool.Create(10));

        var warnings = new List<string>();
        ByteBufferPool.Warn = warnings.Add;
        for (var i = 0; i < 4096; i++) ByteBufferPool.Release(new ByteBuffer(1));
        Assert.Empty(warnings);
        ByteBufferPool.Release(new ByteBuffer(1));
        Assert.Equal(["ByteBufferPool if full!!!"], warnings);
    }
}
