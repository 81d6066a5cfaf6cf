namespace Platform.Tests;

public sealed class FrameCostTests : IDisposable
{
    public FrameCostTests() => Loop.Reset();

    public void Dispose() => Loop.Reset();

    private sealed class Counter : Component
    {
        public int Updates { get; private set; }
        protected override void Update() => Updates++;
        protected override void LateUpdate() { }
    }

    [Fact]
    public void A_thousand_updating_components_cost_no_memory()
    {
        var counters = Enumerable.Range(0, 1000).Select(i => new SceneObject($"{i}").Add<Counter>()).ToArray();
        for (var i = 0; i < 200; i++) Loop.Tick(.016f);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++) Loop.Tick(.016f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.All(counters, c => Assert.Equal(1200, c.Updates));
    }
}
