/*
 * Checks that MonoHelper runs update listeners and posted tasks in a frame, and that its instance
 * is replaced after being destroyed. Tasks can be posted before an instance exists, and Loop.Tick
 * then runs them. Loop is static, so it is reset before and after each test.
 */
namespace Career.Tests.Core;

public sealed class MonoHelperTests : IDisposable
{
    private readonly List<string> calls = [];

    public MonoHelperTests() => Loop.Reset();
    public void Dispose() => Loop.Reset();

    [Fact]
    public void Posted_tasks_run_in_order_and_none_stops_another()
    {
        MonoHelper.AddTaskToMainThread(() => calls.Add("before the host"));
        MonoHelper.AddUpdateListener(() =>
        {
            calls.Add("listener");
            // This ends the round of listeners, so skipped is not called, but the tasks still run
            // and this listener is called again in the next frame.
            throw new InvalidOperationException("listener on purpose");
        });
        MonoHelper.AddUpdateListener(() => calls.Add("skipped"));
        MonoHelper.AddTaskToMainThread(() => throw new InvalidOperationException("task on purpose"));
        MonoHelper.AddTaskToMainThread(() =>
        {
            calls.Add("posts another");
            // Posted while tasks are being run, this waits for the next tick.
            MonoHelper.AddTaskToMainThread(() => calls.Add("next frame"));
        });
        List<string> logged = [];
        Action<LogLevel, string> listen = (_, line) => logged.Add(line);
        Log.Written += listen;
        Loop.Tick(.016f);
        Log.Written -= listen;
        Assert.Equal(["listener", "before the host", "posts another"], calls);
        Assert.Contains(logged, static line => line.Contains("task on purpose") && line.Contains($"at {typeof(MonoHelperTests)}"));
        Loop.Tick(.016f);
        Assert.Equal(["listener", "next frame"], calls.Skip(3));
    }

    [Fact]
    public void A_destroyed_service_is_made_anew()
    {
        var first = MonoHelper.Instance;
        Assert.Same(first, MonoHelper.Instance);
        first.Owner.Destroy();
        // The tick lets the destruction take effect before the instance is asked for again.
        Loop.Tick(.016f);
        Assert.NotSame(first, MonoHelper.Instance);
        Assert.Equal("[Singleton]MonoHelper", MonoHelper.Instance.Owner.Name);
    }
}
