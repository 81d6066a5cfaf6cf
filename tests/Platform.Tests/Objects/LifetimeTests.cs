using System.Runtime.CompilerServices;

namespace Platform.Tests;

public sealed class LifetimeTests : IDisposable
{
    public LifetimeTests() => Loop.Reset();
    public void Dispose() => Loop.Reset();

    private sealed class Saver : Component
    {
        protected override void OnPause(bool paused) { }
        protected override void OnQuit() { }
    }

    [Fact]
    public void Steps_that_run_rarely_let_go_of_the_destroyed()
    {
        var saver = MakeAndDestroy();
        GC.Collect();
        Assert.False(saver.IsAlive);
    }

    // a method of its own, or its variables would count as references
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference MakeAndDestroy()
    {
        var saver = new SceneObject("saver").Add<Saver>();
        Loop.Tick(.1f);
        saver.Owner.Destroy();
        Loop.Tick(.1f);
        return new WeakReference(saver);
    }
}
