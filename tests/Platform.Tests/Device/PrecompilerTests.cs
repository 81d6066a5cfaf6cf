/*
 * Checks that Precompiler compiles this assembly's methods on its own thread without running
 * static constructors. Plain shows the compiling, by a count taken around its first call, and
 * Started shows whether its class was initialised.
 */
using System.Runtime;

namespace Platform.Tests.Device;

public sealed class PrecompilerTests
{
    private static bool begun;

    [Fact]
    public void Methods_are_compiled_ahead_but_no_class_is_started_on_that_thread()
    {
        Precompiler.Begin(typeof(PrecompilerTests).Assembly).Join();
        Assert.False(begun);

        var before = JitInfo.GetCompiledMethodCount(currentThread: true);
        var sum = Plain.Add(1, 2);
        // The count covers this thread alone; zero means that the first call of Add found its code
        // ready.
        var compiled = JitInfo.GetCompiledMethodCount(currentThread: true) - before;
        Assert.Equal((3, 0), (sum, compiled));

        Started.Touch();
        Assert.True(begun);
    }

    private static class Plain
    {
        public static int Add(int a, int b) => a + b;
    }

    private static class Started
    {
        static Started() => begun = true;

        public static void Touch() { }
    }
}
