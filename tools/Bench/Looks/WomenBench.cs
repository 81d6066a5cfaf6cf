using System.Diagnostics;
using Bench.Match;
using Common;
using HV;
using Platform.Desktop;

namespace Bench.Looks;

/// <summary>What a frame of a match between women takes beside one between men; they take turns, so that other programs slow both alike.</summary>
internal sealed class WomenBench : IBenchmark
{
    private const int Rounds = 2, Warmup = 60, Measured = 300;

    private static readonly int[] Men = [10001, 10026], Women = [10101, 10102];

    public string Name => "women";

    public void Run(string[] args)
    {
        Log.Filter = LogLevel.Error;
        CommonConfig.AIKeyboard = true;
        using var host = DesktopTest.Pictures();
        GameStart.Begin();
        host.Until(static () => Halvorine.GameReady, 60);
        host.Run(30);
        (double Clock, double Cores) men = default, women = default;
        for (var round = 0; round < Rounds; round++)
        {
            Play(host, Men, ref men);
            Play(host, Women, ref women);
        }
        Console.WriteLine($"women to men: {women.Clock / men.Clock:0.00} by the clock, {women.Cores / men.Cores:0.00} in processor time");
    }

    private static void Play(TestHost host, int[] teams, ref (double Clock, double Cores) sum)
    {
        var match = MatchBench.Start(host, MatchOptions.Parse(["--teams", string.Join(',', teams)]));
        Camera.Main!.Get<AutoGraphicQuality>()?.StopRoutines();
        Frames(host, Warmup);
        var used = Process.GetCurrentProcess().TotalProcessorTime;
        var clock = Frames(host, Measured).Order().ElementAt(Measured / 2);
        var cores = (Process.GetCurrentProcess().TotalProcessorTime - used).TotalMilliseconds / Measured;
        var braids = match.Owner.Scene!.Roots.SelectMany(static root => root.GetAll<BraidRenderer>()).Count(static braid => braid.IsOn);
        Console.WriteLine($"teams {teams[0]} and {teams[1]}, {braids} braids: half the frames below {clock:0.0} ms, {cores:0.0} ms of processor time");
        sum = (sum.Clock + clock, sum.Cores + cores);

        var back = false;
        MonoHelper.StartCoroutine(match.StopMatch(() => SceneHelper.BackToMain(() => back = true)));
        host.UntilSkipping(() => back, 600);
    }

    private static double[] Frames(TestHost host, int count)
    {
        var times = new double[count];
        for (var i = 0; i < count; i++)
        {
            ScriptedPlayer.SkipScene();
            var start = Stopwatch.GetTimestamp();
            host.Run(1);
            // waits for the driver
            Loop.Gpu.Read(FramePicture.Screen);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return times;
    }
}
