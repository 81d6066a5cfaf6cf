using System.Diagnostics;
using Bench.Match;
using HV;
using Support.Windows;

namespace Bench.Windows;

/// <summary>
/// What the season's window costs the main thread when every club has a badge of the user's own, stored in its first size,
/// against the same window without: own-badges [PICTURE]. The window is opened two seconds after the menu.
/// </summary>
internal sealed class OwnBadgesBench : IBenchmark
{
    private const int Rounds = 3, Side = 1000, MenuFrames = 1000, RestFrames = 40;

    public string Name => "own-badges";

    public void Run(string[] args)
    {
        Device.DataFolder = Directory.CreateTempSubdirectory("halvorine-").FullName;
        var picture = args.Length > 0 ? File.ReadAllBytes(args[0]) : Screenshot.Png(new Texture2D(Side, Side, Noise()));
        for (var round = 0; round < Rounds; round++)
        {
            Measure(static _ => { });
            Measure(flag => flag.Save(picture, Texture2D.Decode(picture)!));
        }
        Directory.Delete(Device.DataFolder, true);
    }

    /// <summary>The badges are those of a game that was started anew, as they were stored before.</summary>
    private static void Measure(Action<EditableSpirit> edit)
    {
        Start();
        foreach (var flag in Flags()) flag.Reset();
        foreach (var flag in Flags()) edit(flag);
        Rest(MenuFrames);
        SaveWriter.Finish(TimeSpan.FromMinutes(1));
        Loop.Reset();
        Start();
        var first = Cost();
        // what a match releases on its way to the stadium
        Halvorine.CheckReleaseCacheAssets();
        Console.WriteLine($"{Flags().Count(static flag => flag.IsCustom),2} own badges: first {first}, after a match {Cost()}");
        Loop.Reset();
    }

    private static void Start()
    {
        Loop.Start(new NullHost(1920, 1080), new NullGpu(), new NullAudio());
        GameStart.Begin();
        while (!Halvorine.GameReady) Rest(1);
        Rest(MenuFrames);
    }

    private static List<EditableSpirit> Flags() =>
        SampleCompetitions.League().leagueProto.teams.Select(static id => TeamDataManager.CommonTeamMatnager.Team(id).flag).ToList();

    private static string Cost()
    {
        var sample = WindowSamples.Named("Win_Season");
        sample.Prepare();
        Rest(RestFrames);
        var (work, start) = (ThreadTime.Now, Stopwatch.GetTimestamp());
        var window = sample.Open();
        Loop.Tick(1 / 60f);
        var cost = $"{Stopwatch.GetElapsedTime(start).TotalMilliseconds,4:F0} ms, {(ThreadTime.Now - work).TotalMilliseconds,4:F0} ms of work";
        Rest(RestFrames);
        if (window.Alive()) sample.Close(window);
        return cost;
    }

    private static byte[] Noise()
    {
        var pixels = new byte[Side * Side * 4];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = (byte)(i % 4 == 3 ? 255 : i / 64 ^ i / Side / 32);
        return pixels;
    }

    private static void Rest(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Loop.Tick(1 / 60f);
            Thread.Sleep(2);
        }
    }
}
