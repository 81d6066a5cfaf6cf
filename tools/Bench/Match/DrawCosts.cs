using System.Diagnostics;
using HV;

namespace Bench.Match;

/// <summary>What each shader adds to the picture of a paused match, in processor time of all threads: the software driver's, if there is no other.</summary>
internal static class DrawCosts
{
    private const int Frames = 40;

    public static void Print(TestSample match)
    {
        match.Pause();
        var all = match.Owner.Scene!.Roots.SelectMany(static root => root.GetAll<Renderer>(false))
            .Where(static r => r is { IsOn: true, IsVisible: true, shared.Length: > 0 }).ToList();
        var whole = Frame();
        Console.WriteLine($"  a paused frame: {whole:F1} ms, {all.Count} things seen");
        foreach (var group in all.GroupBy(static r => r.shared[0].Shader.Name).OrderBy(static g => g.Key, StringComparer.Ordinal))
        {
            var meshes = group.Select(static r => (r as SkinnedRenderer)?.mesh ?? (r as MeshRenderer)?.mesh);
            var triangles = meshes.Sum(static mesh => mesh?.Subs.Sum(static i => i.Length) ?? 0) / 3;
            foreach (var r in group) r.Enabled = false;
            Console.WriteLine($"    {group.Key}: {whole - Frame():F1} ms, {group.Count()} things of {triangles} triangles");
            foreach (var r in group) r.Enabled = true;
        }
        foreach (var r in all) r.Enabled = false;
        Console.WriteLine($"    without all of them: {Frame():F1} ms");
        foreach (var r in all) r.Enabled = true;
        match.Resume();
    }

    private static double Frame()
    {
        for (var i = 0; i < 5; i++) Loop.Tick(1 / 60f);
        var best = double.MaxValue;
        for (var run = 0; run < 3; run++)
        {
            var used = Process.GetCurrentProcess().TotalProcessorTime;
            for (var i = 0; i < Frames; i++) Loop.Tick(1 / 60f);
            best = Math.Min(best, (Process.GetCurrentProcess().TotalProcessorTime - used).TotalMilliseconds / Frames);
        }
        return best;
    }
}
