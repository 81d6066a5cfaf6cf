using System.Diagnostics;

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
    public void A_thousand_updating_components_cost_no_memory_and_thousands_of_frames_fit_into_a_second()
    {
        var counters = Enumerable.Range(0, 1000).Select(i => new SceneObject($"{i}").Add<Counter>()).ToArray();
        for (var i = 0; i < 200; i++) Loop.Tick(.016f);

        // the machine has other work too, so the best of several batches counts
        var (best, before) = (double.MaxValue, GC.GetAllocatedBytesForCurrentThread());
        for (var batch = 0; batch < 10; batch++)
        {
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < 100; i++) Loop.Tick(.016f);
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalSeconds);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(best < .05, $"100 frames took {best:F3} s");
        Assert.All(counters, c => Assert.Equal(1200, c.Updates));
    }
}
