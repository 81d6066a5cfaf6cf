using EngineMessages;

namespace Game.Tests.Match.Sound;

public sealed class MatchSoundTests : IDisposable
{
    private readonly PlayedMatch game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_crowd_loop_swells_until_the_sounds_stop_and_the_surroundings_end_on_their_own_call()
    {
        var sounds = SoundEffect.Instance;
        var crowd = sounds.AwayCrowdLoop = sounds.Play(SoundID.sfx_home_cheer, loop: true)!;
        sounds.Play(SoundID.sfx_game_applause, loop: true);
        sounds.EnvironmentSound = SoundID.sfx_game_applause;
        List<float> volumes = [];
        for (var step = 0; step < 130; step++)
        {
            game.Host.Run(1, .1f);
            volumes.Add(crowd.volume);
        }
        Assert.True(volumes.Min() < .01f && volumes.Max() > .99f);
        sounds.StopEnvironment();
        Assert.Equal((false, true), (sounds.IsSoundPlaying(SoundID.sfx_game_applause), crowd.IsPlaying));
        sounds.StopSounds();
        Assert.Null(sounds.AwayCrowdLoop);
    }

    [Theory]
    [InlineData(10001, 10002, "vfx_home_England vfx_away_Spain")]
    [InlineData(10001, 20201, "")]
    public void He_names_the_teams_that_walk_out_when_he_can_say_both(int home, int away, string names)
    {
        game.WatchesScenes = true;
        var match = game.StartFriendly(home, away);
        var voice = match.GetAIMatchListener<Commentator>()!.Owner.GetAll<AudioSource>().Single(static source => source.Owner.Name == "CommentatorSource");
        HashSet<string> said = [];
        game.Until(() =>
        {
            if (voice is { IsPlaying: true, clip: { } clip }) said.Add(clip.Name);
            return match.matchElapsedTime > 0;
        });
        Assert.Equal(names, string.Join(' ', said.Where(static line => line.Contains("_home_") || line.Contains("_away_"))));
        Assert.InRange(said.Count(static line => line.Contains("_walk_out_")), 1, 2);
    }

    [Fact]
    public void Referee_and_crowd_are_heard_at_their_moments_and_stay_in_the_stadium()
    {
        var match = game.StartFriendly();
        game.Until(() => match.matchElapsedTime > 0);
        (OpCode Code, Google.Protobuf.IMessage? Message, int Home, int Away, SoundID Sound)[] moments =
        [
            (OpCode.ScOffside, new FloatValues { Values = { 30, 1 } }, 0, 0, SoundID.sfx_whistle_fault),
            (OpCode.SNotifyStartSetPieceEvent, new StartSetPieceEvent { Gamemode = GameMode.KickOff }, 0, 0, SoundID.sfx_whistle_engagement),
            (OpCode.SNotifyStartSetPieceEvent, new StartSetPieceEvent { Gamemode = GameMode.Penalty }, 0, 0, SoundID.sfx_whistle_engagement),
            (OpCode.ScSfxFullTime, null, 2, 1, SoundID.sfx_win_game_cheer),
            (OpCode.ScSfxFullTime, null, 1, 2, SoundID.sfx_game_applause),
            (OpCode.ScSfxFullTime, null, 1, 3, SoundID.sfx_away_win_game_boos),
        ];
        foreach (var (code, message, home, away, sound) in moments)
        {
            SoundEffect.Instance.StopSounds();
            (match.Socres[0], match.Socres[1]) = (home, away);
            match.GetAIMatchListener<MatchSoundHandler>()!.HandleMessage(code, message, match);
            Assert.True(SoundEffect.Instance.IsSoundPlaying(sound), $"{sound} at {code}");
        }
        foreach (var (team, answer) in new[] { (0, SoundID.GoalCheer), (1, SoundID.sfx_away_goal_boos) })
        {
            SoundEffect.Instance.StopSounds();
            match.Score.Take(new MatchScoreChanged { Scores = { 1, 1 }, GoalInfo = new GoalInfo { Teamid = team } }, inShootOut: false);
            match.GetAIMatchListener<MatchSoundHandler>()!.HandleMessage(OpCode.MatchScoreChanged, message: null, match);
            Assert.True(SoundEffect.Instance.IsSoundPlaying(answer), $"{answer} at a goal of team {team}");
        }
        foreach (var (kick, gasps) in new[] { (OpCode.ScSfxShortPass, false), (OpCode.ScSfxShoot, true) })
        {
            SoundEffect.Instance.StopSounds();
            match.Ball.Position = match.inGamePlayers[0][5].playerBoneHolder!.Transform.Position;
            var viewer = match.GetAIMatchListener<MatchReplayManager>()!;
            foreach (var code in new[] { OpCode.ScSfxShoot, kick, OpCode.ScSfxDeflect }) viewer.HandleMessage(code, null, match);
            Assert.Equal(gasps, SoundEffect.Instance.IsSoundPlaying(SoundID.sfx_almost_goal_cheer));
        }
        Assert.True(SoundEffect.Instance.IsSoundPlaying(SoundID.bgm));
        match.FakeSimulateMatch();
        game.Until(static () => PlayedMatch.InLobby);
        Assert.Equal([SoundID.uibgm], Enum.GetValues<SoundID>().Where(SoundEffect.Instance.IsSoundPlaying));
    }
}
