/*
 * Builds the content, then checks it if asked; faults turn the exit code to 1.
 */
using ContentBuilder;

// ContentBuilder [--out DIR] [--check]
var root = ProjectRoot.Path;
var at = Array.IndexOf(args, "--out");
// With --out as the last argument, no folder follows and the default applies.
var content = at >= 0 && at + 1 < args.Length ? Path.GetFullPath(args[at + 1]) : Path.Combine(root, "artifacts", "content");

new Build(root, content, Steps.All).Run();
if (!args.Contains("--check")) return 0;

var faults = Check.Run(root, content);
foreach (var fault in faults) Console.Error.WriteLine(fault);
Console.WriteLine($"Content check: {faults.Count} faults");
return faults.Count == 0 ? 0 : 1;
