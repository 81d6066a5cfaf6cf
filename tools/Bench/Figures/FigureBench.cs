using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using EngineMessages;
using HV;
using Platform.Desktop;

namespace Bench.Figures;

/// <summary>
/// Dressed teams in a real match: what dressing takes, what they cost in each frame, whether memory stays, and pictures in a folder:
/// figures [FOLDER [HOME [AWAY]]], with the ids of two teams.
/// </summary>
public sealed class FigureBench : IBenchmark
{
    private const int Matches = 4;

    public string Name => "figures";

    public void Run(string[] args)
    {
        using var pictures = DesktopTest.Pictures();
        Template.Use(typeof(PlayerRender).Assembly);
        PlayerSetting.Savepath = Path.Combine(Device.DataFolder, "save");
        new SceneObject("settings").Add<PlayerSetting>();
        GameData.Load(true);
        TeamAvatarHelper.Load();
        var frames = PlayedFrames.Record(6000, 600);
        var (home, away) = (Team(args, 1, 20101), Team(args, 2, 20102));
        for (var i = 1; i <= Matches; i++)
        {
            DressAndLeave(home, away);
            Halvorine.UnloadUnusedAssets();
            Console.WriteLine($"  {Environment.WorkingSet >> 20} MB in use after match {i}");
        }
        var match = new DressedMatch(home, away);
        Dress(match);
        Measure(match, frames);
        if (args is [var folder, ..]) new FigureShots(pictures, match, folder).Take(frames);
        // a missing picture is named in the log and spoils no measurement
        while (pictures.Errors.Count > 0) pictures.Expect(pictures.Errors[0]);
    }

    private static int Team(string[] args, int at, int usual) => args.Length > at ? int.Parse(args[at]) : usual;

    // on its own, so that nothing of the match stays on the stack
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void DressAndLeave(int home, int away)
    {
        var match = new DressedMatch(home, away);
        Dress(match);
        match.End();
        Loop.Tick(1 / 60f);
    }

    /// <summary>Plain frames are taken off, since a loading screen costs next to nothing.</summary>
    private static void Dress(DressedMatch match)
    {
        var start = Stopwatch.GetTimestamp();
        match.Dress();
        Console.WriteLine($"kits {match.Kits}: described in {Stopwatch.GetElapsedTime(start).TotalMilliseconds:F0} ms");
        var far = FrameCosts.Of(static count => count == 0 || PaintQueue.Busy);
        var near = FrameCosts.Of(static _ => !PaintQueue.Idle);
        var plain = FrameCosts.Of(static count => count < 25);
        Console.WriteLine($"  painted for play {far.Beside(plain)}");
        Console.WriteLine($"  painted for looks from near {near.Beside(plain)}");
    }

    /// <summary>Without driver and stadium.</summary>
    private static void Measure(DressedMatch match, List<FrameDetail> frames)
    {
        var gpu = Loop.Gpu;
        Loop.Start(Loop.Host, new NullGpu(), Loop.Audio);
        match.Look(new(0, 30, -90), Vector3.Zero, 60);
        double pose = double.MaxValue, whole = double.MaxValue;
        long allocated = 0;
        for (var run = 0; run < 12; run++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            var (posing, start) = (0L, Stopwatch.GetTimestamp());
            for (var i = 0; i < 200; i++)
            {
                var from = Stopwatch.GetTimestamp();
                match.Pose(frames[i]);
                posing += Stopwatch.GetTimestamp() - from;
                Loop.Tick(.01f);
            }
            whole = Math.Min(whole, Stopwatch.GetElapsedTime(start).TotalMilliseconds / 200);
            pose = Math.Min(pose, posing * 1000.0 / Stopwatch.Frequency / 200);
            allocated = (GC.GetAllocatedBytesForCurrentThread() - before) / 200;
        }
        Console.WriteLine($"25 men: posed in {pose:F2} ms, posed and drawn in {whole:F2} ms a frame, {allocated} bytes allocated");
        Loop.Start(Loop.Host, gpu, Loop.Audio);
    }
}
