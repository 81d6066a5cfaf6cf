/*
 * Guards the rebuilding of content: each step must declare as sources the builder folders whose
 * namespaces its code uses. The test scans the step's files with Using and compares the folders
 * found with what Sources collects.
 */
using System.Text.RegularExpressions;

namespace ContentBuilder.Tests;

public sealed partial class StepsTests
{
    private const string Tool = "tools/ContentBuilder/";

    /// <summary>Else a change there would leave old files in the content. The checks run every time.</summary>
    [Fact]
    public void A_step_runs_again_when_code_changes_that_it_borrows()
    {
        foreach (var step in Steps.All)
        {
            var sources = Sources(step).ToArray();
            var code = Directory.GetFiles(Path.Combine(ProjectRoot.Path, Tool, step.Name), "*.cs", SearchOption.AllDirectories)
                .Where(static file => Path.GetFileName(Path.GetDirectoryName(file)) != "Checks");
            var borrowed = code.SelectMany(static file => Using.Matches(File.ReadAllText(file))).Select(static m => m.Groups[1].Value).Distinct();
            Assert.All(borrowed, folder => Assert.True(sources.Any(s => s.StartsWith(Tool + folder)), $"{step.Name} doesn't read {folder}."));
        }
    }

    /// <summary>
    /// Follows After recursively, so a step also counts what its predecessors read. The steps must
    /// not depend on each other in a circle, or this would not end.
    /// </summary>
    private static IEnumerable<string> Sources(IStep step) =>
        [Tool + step.Name, .. step.Reads, .. Steps.All.Where(s => step.After.Contains(s.Name)).SelectMany(Sources)];

    /// <summary>
    /// Captures only the first part after ContentBuilder: "using ContentBuilder.World.Kits" gives
    /// "World".
    /// </summary>
    [GeneratedRegex(@"using (?:static )?ContentBuilder\.(\w+)")]
    private static partial Regex Using { get; }
}
