using Bench.Match;
using Common;
using HV;
using Support.Windows;

namespace Bench.Windows;

/// <summary>What the windows before a friendly cost: opening them, and scrolling through all clubs in one list.</summary>
internal sealed class ListBench : IBenchmark
{
    private const int Frames = 240, Runs = 6;

    public string Name => "list";

    public void Run(string[] args)
    {
        // a scripted run would read files on this thread
        Device.DataFolder = Directory.CreateTempSubdirectory("halvorine-").FullName;
        Loop.Start(new NullHost(1920, 1080), new NullGpu(), new NullAudio());
        GameStart.Begin();
        while (!Halvorine.GameReady) Frame();
        FrameCost(static _ => { });
        for (var i = 0; i < 3; i++)
        {
            Console.WriteLine($"before the match: opened in {Opened(new PrematchSample()):F0} ms, a frame {FrameCost(static _ => { }):F2} ms");
            Console.WriteLine($"choice of teams: opened in {Opened(new TeamPickSample()):F0} ms, a frame {FrameCost(static _ => { }):F2} ms");
        }
        Scroll();
        Loop.Reset();
        Directory.Delete(Device.DataFolder, true);
    }

    private static double Opened(IWindowSample sample)
    {
        var start = ThreadTime.Now;
        var parameter = sample.Prepare();
        sample.Opened(ViewManager.Instance.OpenWindow(sample.Window, closeOther: true, parameter: parameter)!);
        return (ThreadTime.Now - start).TotalMilliseconds;
    }

    private static void Scroll()
    {
        var window = ViewManager.Instance.GetWindow<Win_ChooseLeagueClub>(WindowID.Win_Choose_LeagueClub)!;
        var teams = FriendlyMatchManager.Instance.TeamDataManager.AllTeamDatas.Where(static team => team.id >= 20_000).ToList();
        var filled = 0;
        window.teamList.Show(teams.Count, (row, i) =>
        {
            filled++;
            row.Find("name")!.Get<Label>()!.text = teams[i].RealName;
            var icon = row.Find("logo/icon")!.Get<Image>()!;
            TeamAvatarHelper.MakeTeamLogo(icon, teams[i], true, icon.Rect.Rect);
        });
        var view = window.list.scrollRect!;
        var there = FrameCost(i => view.SetNormalizedPosition(1 - i / (Frames - 1f), 1), runs: 1);
        var again = FrameCost(i => view.SetNormalizedPosition(1 - i / (Frames - 1f), 1));
        Console.WriteLine($"{teams.Count} teams, {filled} rows filled: a frame {there:F2} ms while rows appear, {again:F2} ms after that");
    }

    /// <summary>Processor time of a drawn frame without a graphics card, the best of several runs.</summary>
    private static double FrameCost(Action<int> act, int runs = Runs)
    {
        var best = double.MaxValue;
        for (var run = 0; run < runs; run++)
        {
            var start = ThreadTime.Now;
            for (var i = 0; i < Frames; i++)
            {
                act(i);
                Frame();
            }
            best = Math.Min(best, (ThreadTime.Now - start).TotalMilliseconds / Frames);
        }
        return best;
    }

    /// <summary>Files are read meanwhile, as they are between two frames of a window.</summary>
    private static void Frame()
    {
        Loop.Tick(1 / 60f);
        Thread.Sleep(2);
    }
}
