/*
 * Checks how StartSession brings the advert boards of a stadium to life through the scripted board
 * service. A friendly match starts the service and puts the AdBorad object under the match, after
 * which cameras and visibility reports are fed in and read back from the service and its events.
 */
using Support.Adverts;

namespace Game.Tests.Ads;

public sealed class BoardTests
{
    [Fact]
    public void The_board_service_starts_once_gets_each_camera_and_fills_the_boards()
    {
        using var game = new PlayedMatch();
        using var services = new ScriptedServices();
        Log.Filter = LogLevel.Info;
        var boards = services.Boards;
        var other = new SceneObject("other").Add<Camera>();
        // A camera that is registered before the service has started does not reach it, hence the
        // null below.
        StartSession.RegisterCamera(other);
        Assert.Null(boards.MainCamera);

        var match = game.StartFriendly();
        game.Host.Run(2);
        Assert.Equal((1, false, "camera"), (boards.Starts, boards.Logging, boards.MainCamera!.Owner.Name));
        Assert.NotEmpty(boards.Placements);
        Assert.Equal(boards.Placements.Count, match.Owner.Find("AdBorad")!.GetAll<MeshRenderer>().Count());

        // the kind holds for the whole run, and a later stadium only brings its camera
        ABTest.SetRemoteValue("ad_borad_type", "");
        var later = match.Owner.Find("boardSession")!.Clone(match.Owner);
        Assert.Equal((1, 2), (boards.Starts, later.Parent!.Children.Count(static child => child.Name == "AdBorad")));
        other = new SceneObject("other").Add<Camera>();
        StartSession.RegisterCamera(other);
        Assert.Same(other, boards.MainCamera);

        // The report comes from another thread, so a frame has to run before its event can be
        // looked for.
        ScriptedAdNetwork.FromOtherThread(() => boards.ReportVisible(boards.Placements[0]));
        game.Host.Run(1);
        Assert.Single(services.Events, "gadmse_show");
    }

    [Fact]
    public void Another_kind_of_boards_starts_nothing()
    {
        using var game = new AdvertGame(static _ => ABTest.SetRemoteValue("ad_borad_type", ""));
        var stadium = new SceneObject("stadium");
        new SceneObject("session", stadium).Add<StartSession>();
        // The one child is the session itself, so no AdBorad was added.
        Assert.Equal((0, 1), (game.Services.Boards.Starts, stadium.Children.Count));
    }
}
