namespace Platform.Tests.Objects;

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
        var frames = 0;
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 500; i++, frames++) Loop.Tick(.016f);
        }));
        Assert.All(counters, c => Assert.Equal(frames, c.Updates));
    }
}
