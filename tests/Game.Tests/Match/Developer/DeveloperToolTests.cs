/*
 * Drives the developer's tools as a user would, by buttons, lists, keys and pointer, and reads the
 * results from the match or the scene. Two tests start friendlies with Cheated set, which brings
 * up a panel whose start, win and replay buttons they click. Each of those matches must be back in
 * the lobby before the next begins. The third opens the formation preview on a host of its own.
 */
using static Game.Tests.PlayedMatch;

namespace Game.Tests.Match.Developer;

public sealed class DeveloperToolTests : IDisposable
{
    // the preview names the folder of the saves, and has no game that would forget it
    public void Dispose() => PlayerSetting.Savepath = "";

    [Fact]
    public void The_match_waits_for_the_panel_takes_its_values_and_can_be_won_from_it()
    {
        using var game = new PlayedMatch();
        PlayerSetting.setting.Localdata.Cheated = true;
        List<string> lines = [];
        // Kept in a variable so that the very same delegate can be taken off again.
        Action<LogLevel, string> listen = (_, text) => lines.Add(text);
        Log.Written += listen;
        var match = game.StartFriendly();
        game.Host.Run(30, .1f);
        Log.Written -= listen;
        Assert.DoesNotContain(lines, static line => line.StartsWith("wrong default", StringComparison.Ordinal));
        // After three seconds of frames the match has still not begun, as nobody has pressed a
        // button.
        Assert.Equal(AIMatchState.NotStart, match.CurrentState);
        Assert.Matches(@"^FPS: \d+\.\d q\d$", match.Owner.GetInChildren<FpsDisplay>()!.fpstext.text);

        Choose("Difficulty", "4.5");
        Choose("sliding_rate", "360");
        Choose("UserAbility", "50");
        // The difficulty is taken as it reads, while an ability of 50 becomes the share .5.
        Assert.Equal((4.5f, .5f), (match.tuning.match_difficult, match.tuning.player_ability[match.UserTeamId]));
        Assert.Contains("\"sliding_rate\" \"360\"", match.InitMatchConfig().ConfigString, StringComparison.Ordinal);
        game.Host.Click("btnStart");
        game.Until(() => match.ClearReady);
        MonoHelper.StartCoroutine(match.StopMatch(static () => SceneHelper.BackToMain()));
        game.Until(static () => InLobby);

        game.StartFriendly();
        game.Host.Run(30, .1f);
        game.Host.Click("btnWin");
        // Continue is called on each turn, to get past whatever waits for an answer before the
        // lobby.
        game.Until(static () =>
        {
            Continue();
            return InLobby;
        });
        Assert.Equal((10, 0), (TestSample.matchData!.homeScore, TestSample.matchData.awayScore));

        void Choose(string row, string entry)
        {
            var list = game.Host.Widget(row).Get<DebugOption>()!.Dropdown;
            // The entry must read exactly as in the list, since IndexOf gives -1 for an unknown
            // one.
            list.value = list.options.IndexOf(entry);
        }
    }

    [Fact]
    public void A_recorded_match_runs_again_as_it_ran_whatever_is_pressed()
    {
        const int compared = 700;
        using var game = new PlayedMatch();
        PlayerSetting.setting.Localdata.Cheated = true;
        // Arguments are evaluated from left to right, so the match is recorded before it is
        // replayed. The steering keys differ on purpose: the ball must be in the same place all
        // the same.
        Assert.Equal(Play("btnStart", steer: Keys.Left), Play("btnReplay", steer: Keys.Up));

        Vector3 Play(string button, int steer)
        {
            var match = game.StartFriendly();
            game.Host.Run(30, .1f);
            game.Host.Click(button);
            var ring = match.GetAIMatchListener<MatchReplayManager>()!.Ring;
            // The keys wait until play is well under way, but come before the compared frame, so
            // that they could still alter it.
            game.Until(() => ring.NewestFrame > 300);
            game.Host.Key('s', hold: .2f);
            game.Host.Key(steer, hold: 2);
            if (match.matchReplay.replaying) game.Host.Click("replay_debug/downspeed");
            // The recorded run goes on 50 frames past the compared one, to 750, while the replay
            // need only pass 700.
            game.Until(() => ring.NewestFrame > compared + (match.matchReplay.replaying ? 0 : 50));
            var ball = ring.At(compared).Value.Ball;
            MonoHelper.StartCoroutine(match.StopMatch(static () => SceneHelper.BackToMain()));
            game.Until(static () => InLobby);
            // A ball still near the centre would make the two runs equal without proving anything.
            Assert.True(ball.Length() > 1);
            return ball;
        }
    }

    [Fact]
    public void The_preview_puts_each_man_in_his_own_half_and_follows_the_pointer()
    {
        using var host = TestHost.Headless();
        FormationPreview.Open();
        FormationPreview.Settle(host);
        host.Key(TestFormation.F5);
        var preview = Scenes.Active!.Roots.Select(static root => root.Get<TestFormation>()).OfType<TestFormation>().Single();
        for (var team = 0; team < 2; team++)
        {
            // Team 0 stands on negative x, so its sign is turned and depth counts from the halfway
            // line for both teams.
            var depths = Enumerable.Range(0, 11).Select(man => Place($"({team},{man})").X * (team == 0 ? -1 : 1)).ToList();
            Assert.All(depths, static depth => Assert.InRange(depth, .5f, 55));
            // Man 0 is the keeper, more than 10 behind the deepest of the others.
            Assert.True(depths[0] > depths.Skip(1).Max() + 10);
        }

        // The order matters: the first click selects man 4, and the second, on a man of the other
        // team, must leave him selected.
        foreach (var marker in (string[])["(1,4)", "(0,7)"])
        {
            FormationPreview.PointAt(Place(marker));
            Platform.Input.State.Click(MouseButton.Right, true);
            host.Run(1);
            // The button is let go after one frame, so that the next marker gets a fresh click.
            Platform.Input.State.Click(MouseButton.Right, false);
            Assert.Equal(4, preview.selectPlayer);
        }
        FormationPreview.Drag(host, Vector3.Zero, new Vector3(20, 0, -10));
        host.Run(1);
        Assert.True(Vector3.Distance(Place("ball"), new Vector3(20, 0, -10)) < .2f);

        Vector3 Place(string marker) => preview.Owner.Find(marker)!.Transform.Position;
    }
}
