/*
 * Checks that logging goes on when the console can't be written. Both console streams are replaced
 * by a writer that throws, and a listener on Log.Written must still get both messages in order.
 */
namespace Platform.Tests.Device;

public sealed class LogTests
{
    /// <summary>
    /// Taken before the test replaces them, so that they can be put back.
    /// </summary>
    private readonly TextWriter output = Console.Out, errors = Console.Error;

    [Fact]
    public void A_full_disk_under_the_output_stops_neither_the_program_nor_those_who_listen()
    {
        var heard = new List<string>();
        Console.SetOut(new FullDisk());
        Console.SetError(new FullDisk());
        Log.Written += Listen;
        try
        {
            Log.Warn("one");
            Log.Error("two");
        }
        finally
        {
            // Console and Log belong to the whole process, so this must happen even when a call
            // throws.
            Log.Written -= Listen;
            Console.SetOut(output);
            Console.SetError(errors);
        }
        Assert.Equal(["one", "two"], heard);

        void Listen(LogLevel level, string text) => heard.Add(text);
    }

    private sealed class FullDisk : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No space left on device");
    }
}
