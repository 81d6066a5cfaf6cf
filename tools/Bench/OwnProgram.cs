using System.Diagnostics;

namespace Bench;

/// <summary>Starts this program once more, whether it runs from its own file or through the dotnet host.</summary>
internal static class OwnProgram
{
    public static Process Start(params string[] args)
    {
        var program = Environment.ProcessPath!;
        var hosted = Path.GetFileNameWithoutExtension(program) == "dotnet";
        string[] all = hosted ? [typeof(OwnProgram).Assembly.Location, .. args] : args;
        return Process.Start(new ProcessStartInfo(program, all) { RedirectStandardOutput = true })!;
    }
}
