using Common;
using HV;
using Platform.Desktop;

namespace Bench.Windows;

/// <summary>Saves a picture of the cards of two real squads.</summary>
internal sealed class CardsBench : IBenchmark
{
    private const string Template = "Assets/GameData/UI/Windows/GalleryCards";

    public string Name => "cards";

    public void Run(string[] args)
    {
        var options = WindowOptions.Parse(["GalleryCards", .. args]);
        using var host = DesktopTest.Pictures(options.Width, options.Height);
        Device.Language = options.Language.ToString().ToLowerInvariant().Replace('_', '-');
        GameStart.Begin();
        host.Until(static () => ViewManager.Instance.Initialized && Halvorine.GameReady);
        host.Run(20);
        FriendlyMatchManager.Instance.CreateDefaultCup();
        var match = FriendlyMatchManager.Instance.GetNextMatch()!;
        var gallery = ResourcesManager.Instance.LoadPrefab(Template)!.Clone(ViewManager.Instance.WinRoot);
        Fill(gallery.Find("pitch")!, [.. match.homeTeam.Players.Take(14), .. match.awayTeam.Players.Take(14)], isStarter: true);
        Fill(gallery.Find("bench")!, [.. match.homeTeam.Players.Skip(11), .. match.awayTeam.Players.Skip(11)], isStarter: false);
        host.Run(options.Frames);
        host.Shot(options.File);
        while (host.Errors.Count > 0) host.Expect(host.Errors[0]);
    }

    private static void Fill(SceneObject list, List<ClubPlayer> players, bool isStarter)
    {
        for (var i = 0; i < players.Count; i++) Util.getListItem(list, i).Get<GUIPlayer>()!.UpdateUI(players[i], isStarter, isMyTeam: true);
    }
}
